/*
 * Runs a battle without a server through loading, ending and result. BattleAlone opens it, and
 * RunUntil runs frames until the widget or the battle has reached the awaited state. One test goes
 * through the result to the next battle; the other stays on the loading screen and compares its
 * depth with that of a message.
 */
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

/// <summary>A battle without a server, from its loading screen to the next one.</summary>
public sealed class OfflineBattleTests : EngineTest
{
    private const int MostFrames = 2000;

    private readonly FolderOfItsOwn _folder = new();

    public OfflineBattleTests()
    {
        Background.IsStepped = true;
        GameCode.Use();
        Templates.FindText = AnalysisInTranslate.GetTableInTranslate;
    }

    private static WidgetWindow Loading => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!;

    private static WidgetWindow Result => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleOver)!;

    /// <summary>
    /// User data may not exist yet if a test fails early, hence the null check. The battle way is
    /// reset before stage and widgets go, and the stepping ends after them.
    /// </summary>
    public override void Dispose()
    {
        GameDataManager.Inst.UserData?.battleWay.ResetData();
        Stage.Clear();
        UIWidgetManager.Inst.UnLoadallWidget();
        Background.IsStepped = false;
        _folder.Dispose();
        base.Dispose();
    }

    [Fact]
    public void It_loads_behind_both_teams_and_its_result_leads_to_the_next()
    {
        BattleAlone.Open("1v1");
        // The widget manager doesn't exist in the first frames, so the condition has to bear null.
        RunUntil(() => UIWidgetManager.Inst?.GetWidgetWindow(WidgetEnum.BattleLoad) is { IsOpen: true });
        Node left = Loading.Transform.Need("sub_LoadScene/ctrl_Left");
        // The side has three cards, and a 1v1 battle uses only the first.
        Assert.Equal([true, false, false], left.Children.Select(card => card.Active));

        RunUntil(() => !Loading.IsOpen);
        Assert.True(MobaGameSys.instance.IsRunning);
        // The camp named here is the one that loses: after ERed the result below has blue as the
        // winner.
        MobaGameSys.instance.ReqGameEnd(ECamp.ERed);
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        MobaGameSys.instance.QuitBattleScene();
        RunFrames(5);
        Assert.True(Result.IsOpen);
        Assert.True(GameDataManager.Inst.UserData!.battleOverMgr.BattleGameEndInfo is { WinCamp: (int)ECamp.EBlue, MvpUid: 1001 });

        // The press closes the result and opens the next loading screen at once, with no frame in
        // between; that screen must then also come to its end.
        Result.Transform.Need<IButton>("subWinPodium/podiumUIfar/affirmBtn").onClick.Invoke();
        Assert.Equal((false, true), (Result.IsOpen, Loading.IsOpen));
        RunUntil(() => !Loading.IsOpen);
    }

    [Fact]
    public void A_message_lies_above_the_loading_screen_while_that_goes_on()
    {
        BattleAlone.Open("1v1");
        RunUntil(() => UIWidgetManager.Inst?.FindWidget(WidgetEnum.BattleLoad) is { IsOpen: true });
        // The widget that shows the message is loaded before Popups.Say needs it.
        UIWidgetManager.Inst.LoadWidget((int)WidgetEnum.SingleSelect);
        Popups.Say("The line is gone");
        Slider progress = UIWidgetManager.Inst.FindWidget(WidgetEnum.BattleLoad)!.Transform.Need<Slider>("sub_LoadScene/Slider");
        // Waits until the bar has moved, so that the depths are compared while loading is really
        // going on.
        RunUntil(() => progress.Share > 0);
        Assert.True(OrderOf(WidgetEnum.SingleSelect) > OrderOf(WidgetEnum.BattleLoad));

        static int OrderOf(WidgetEnum widget) => UIWidgetManager.Inst.FindWidget(widget)!.Transform.Need<UIDepth>().StartOrder;
    }

    private static void RunUntil(Func<bool> isDone)
    {
        // The limit holds for each wait by itself, so a long test may run more than 2000 frames in
        // all.
        for (int frame = 0; !isDone(); frame++)
        {
            Assert.True(frame < MostFrames, "Nothing comes of it");
            RunFrames(1);
        }
    }
}
