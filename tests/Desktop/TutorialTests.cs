/*
 * Starts the game without a network, plays the tutorial to its victory and goes on to the loading
 * of the next battle. In each frame WatchStep takes a picture if a new step is worth one, then
 * TouchPlayer presses what is asked for or follows the goal from Obey. RunUntil drives the frames
 * and ends the test when nothing comes of them. Drawing is off except while TakePicture works.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Desktop;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Battle;
using Valley.Tests.Client;

namespace Valley.Tests.Desktop;

/// <summary>Plays through the window. What a player saw on his way lies in "build/pictures" afterwards.</summary>
public sealed class TutorialTests : PlayedBattle
{
    /// <summary>
    /// MostFrames is 36000 and holds for each call of RunUntil, not for the whole test.
    /// </summary>
    private const int GameOver = 13, MostFrames = 30 * 60 * 20;
    private const int FramesUntilPicture = 24;

    private readonly Window _window;
    /// <summary>
    /// _step is the step of the last frame, _seenStep the last one that got a picture, and
    /// _framesInStep counts the frames since the step changed.
    /// </summary>
    private int _pictures, _step, _seenStep, _framesInStep;

    public TutorialTests() => _window = new Window("Emerald Valley", (1280, 720));

    private static WidgetWindow LoadingScreen => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!;

    /// <summary>
    /// Null as long as there is no battle or it has no such core; callers must allow for that.
    /// </summary>
    private static NoviceGuideGameCore? Guide => Battle.GameSystem?.GetGameCore(EGameCore.ENoviceGuide) as NoviceGuideGameCore;

    [Fact]
    public void Somebody_who_has_nothing_but_the_screen_wins_the_tutorial_and_gets_to_the_next_battle()
    {
        GameLoop.Draw = null;
        Scenes.Load("Start");
        // Set before the first frames run, so that the launch goes on without a server.
        QNLauncher.Inst!.Config.IsNeedNet = false;
        RunFrames(10);
        List<string> failures = [];
        QNLauncher.OnLaunchFailed = failures.Add;
        TakePicture("loading");
        RunUntil(HasButtons);
        Assert.Empty(failures);
        // Obey gives no goal without a guide, without a current step, or in a step with event type
        // 4.
        TouchPlayer player = new(Obey);
        RunUntil(() => !Battle.IsRunning, () =>
        {
            // Comes before the player's turn, so the picture still shows what he is asked to
            // press.
            WatchStep();
            player.Play(FindAskedClick());
        });
        Node end = PanelManager.Inst.GetPanel(GameOver)!.Root!;
        RunUntil(() => end.Need("Victory").ActiveInTree);

        RunFrames(45);
        TakePicture("victory");
        Tap(end.Need("mask"));
        Assert.False(Battle.IsRunning);
        Assert.True(LoadingScreen.IsOpen);
        RunUntil(HasButtons);
        // The buttons now belong to another battle, as its mode shows.
        Assert.Equal(EBattleMode.ESever3v3, Battle.EBattleGameMode);
        Assert.False(LoadingScreen.IsOpen);
    }

    public override void Dispose()
    {
        base.Dispose();
        _window.Dispose();
    }

    private void WatchStep()
    {
        // No step counts as 0, and _seenStep starts with 0 too, so there is no picture before the
        // first step.
        int step = Guide?.CurStep?.Id ?? 0;
        _framesInStep = step == _step ? _framesInStep + 1 : 0;
        _step = step;
        bool isAsked = FindAskedClick() is not null;
        // A step gets one picture: at once if a click is asked for, since that may end the step,
        // else when the count reaches 24.
        if (step == _seenStep || !isAsked && _framesInStep < FramesUntilPicture) return;
        _seenStep = step;
        TakePicture($"step-{step}");
    }

    /// <summary>Only what is kept is drawn: without a graphics card that is what takes the time.</summary>
    private void TakePicture(string name)
    {
        DirectoryInfo folder = Directory.CreateDirectory(Path.Combine(BuiltContent.ProjectRoot, "build", "pictures"));
        GameLoop.Draw = Painter.DrawScene;
        // The number keeps the files in the order of play: the first is "01-loading.png".
        _window.TakePicture(Path.Combine(folder.FullName, $"{++_pictures:00}-{name}.png"), frames: 2);
        GameLoop.Draw = null;
    }

    private static bool HasButtons() => PanelManager.Inst.GetPanel(PanelId.Controls) is { IsActive: true };

    private static void RunUntil(Func<bool> isDone, Action? act = null)
    {
        // The condition is checked before each frame, so nothing is done if it already holds.
        for (int frame = 0; !isDone(); frame++)
        {
            Assert.True(frame < MostFrames, $"Nothing comes of it; the tutorial is in step {Guide?.CurStep?.Id}");
            act?.Invoke();
            RunFrames(1, LogicFrame);
        }
    }

    /// <summary>The picture that waits for a click, while the battle stands still, or what lies below the ring.</summary>
    private static Node? FindAskedClick()
    {
        string path = Battle.TimeScale == 0 ? "UIWidget_BattleGuide3/bg" : "UIWidget_BattleGuide2/btn_step";
        // A transparent parent counts as hidden, even though the node is still found.
        return Battle.CanvasRoot.Find(path) is { } asked && asked.Parent!.Need<CanvasGroup>().Alpha > 0 ? asked : null;
    }

    /// <summary>What has a button of its own is pressed, not walked to.</summary>
    private static ScriptedGoal? Obey(HeroEntity hero) => Guide is { CurStep.EventType: not 4 } guide ? GoodPupil.Obey(hero, guide) : null;
}
