/*
 * Runs the tutorial from the Start scene to its victory panel and on into a 3v3 battle. RunUntil
 * goes frame by frame; before each frame of the tutorial the TouchPlayer gets the node to click
 * from FindAskedClick, and Obey gives it the hero's goal. Both read the present state of the game
 * afresh, so the test holds no list of tutorial steps.
 */
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class TutorialTests : PlayedBattle
{
    /// <summary>
    /// 36000 frames, counted anew by each call of RunUntil, so a tutorial that hangs fails instead
    /// of running for ever.
    /// </summary>
    private const int GameOver = 13, MostFrames = 30 * 60 * 20;

    private static NoviceGuideGameCore? Guide => Battle.GameSystem?.GetGameCore(EGameCore.ENoviceGuide) as NoviceGuideGameCore;

    [Fact]
    public void Somebody_who_has_nothing_but_the_screen_wins_the_tutorial_and_gets_to_the_next_battle()
    {
        Scenes.Load("Start");
        RunUntil(HasButtons);
        TouchPlayer player = new(Obey);
        RunUntil(() => !Battle.IsRunning, () => player.Play(FindAskedClick()));
        Node end = PanelManager.Inst.GetPanel(GameOver)!.Root!;
        Assert.True(end.ActiveInTree);
        Assert.True(end.Find("Victory")!.Active);

        RunFrames(45);
        Tap(end.Find("mask")!);
        Assert.False(Battle.IsRunning);
        Assert.False(UIManager.Inst.GetWindow((int)Windows.Logo)!.IsClose);
        RunUntil(HasButtons);
        Assert.Equal(EBattleMode.ESever3v3, Battle.EBattleGameMode);
        Assert.True(UIManager.Inst.GetWindow((int)Windows.Logo)!.IsClose);
    }

    private static bool HasButtons() => PanelManager.Inst.GetPanel(1) is { IsActive: true };

    private static void RunUntil(Func<bool> isDone, Action? act = null)
    {
        for (int frame = 0; !isDone(); frame++)
        {
            Assert.True(frame < MostFrames, $"Nothing comes of it; the tutorial is in step {Guide?.CurStep?.Id}");
            act?.Invoke();
            RunFrames(1, LogicFrame);
        }
    }

    /// <summary>The ring or the picture that the tutorial waits for; the battle stands still meanwhile.</summary>
    private static Node? FindAskedClick()
    {
        if (Battle.TimeScale != 0) return null;
        string[] places = ["UIWidget_BattleGuide2/btn_step", "UIWidget_BattleGuide3/bg"];
        // A path that isn't found gives null, and null > 0 is false, so a missing widget is passed
        // over like a faded-out one.
        return places.Select(path => Battle.CanvasRoot.Find(path)).FirstOrDefault(it => it?.Parent!.Get<CanvasGroup>()!.Alpha > 0);
    }

    /// <summary>
    /// The step's data picks the goal: a place needs exactly three numbers, the other two kinds
    /// need a living unit. Without a guide or a known kind there is no goal.
    /// </summary>
    private static ScriptedGoal? Obey(HeroEntity hero) => Guide?.CurStep switch
    {
        { EventType: 1, TargetPos: [int x, int y, int z] } => new ScriptedGoal(new SVector3(x, y, z), 5500),
        { EventType: 2 } => Strike(hero, unit => unit.UnitType == EUnitType.EScarecrow),
        { EventType: 5 } step => Strike(hero, unit => unit.TemplateId == step.TemplateId),
        _ => null,
    };

    private static ScriptedGoal? Strike(HeroEntity hero, Func<BaseEntity, bool> isMeant)
    {
        // Squared distance on the ground is enough to rank the units. MinBy gives null when no
        // living unit fits, and then the hero gets no goal.
        BaseEntity? target = BattleScene.instance.AllEntitys.Where(unit => !unit.IsDie && isMeant(unit))
            .MinBy(unit => (unit.LogicPos - hero.LogicPos).sqrMagnitudeXz);
        return target is null ? null : new ScriptedGoal(target.LogicPos, 4500, target);
    }
}
