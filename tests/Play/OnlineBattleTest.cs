/*
 * Plays one online battle from login to result, alone against seats the server fills, and checks
 * that walking, giving up and the final window work over the real link. Requests go through Ask or
 * the gateway, and RunUntil waits for their effects.
 */
using CsMsg;
using Valley.Battle;
using Valley.Client;

namespace Valley.Tests.Play;

public sealed class OnlineBattleTest : OnlineTest
{
    [Fact]
    public void A_player_logs_in_walks_in_a_battle_gives_up_and_gets_his_result()
    {
        LogIn();
        Ask<s2c_info_role_changeMap>(new c2s_info_role_changeMap { MapId = 2 });
        s2c_onGameStart? start = null;
        // Listens before the ready message goes out, since the start is pushed by the server and
        // could otherwise be missed.
        Hub.BattleStarted.AddListener(push => start = push);
        Ask<s2c_info_game_ready>(new c2s_info_game_ready());
        RunUntil(() => start is not null);

        HeroEntity hero = WaitForBattle();
        // The order to walk is given only after the opening has passed, and the position is noted
        // just before it.
        RunUntil(() => FrameSyncSys.time > MobaGameSys.OpeningTime);
        SVector3 before = hero.LogicPos;
        InputSys.instance.ReqMove(0);
        RunUntil(() => hero.LogicPos != before);

        Gateway.Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        RunUntil(() => MobaGameSys.instance.IsDecided);
        Assert.True(PanelManager.Inst.GetPanel(PanelId.Surrender)!.IsActive);
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        Assert.Equal((int)ECamp.ERed, Hub.battleOverMgr.BattleGameEndInfo!.WinCamp);

        MobaGameSys.instance.QuitBattleScene();
        Assert.True(UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleOver)!.IsOpen);
    }

    /// <summary>The server's word to begin has opened the loading screen.</summary>
    private static HeroEntity WaitForBattle()
    {
        WidgetWindow loading = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!;
        Assert.True(loading.IsOpen);
        RunUntil(() => !loading.IsOpen);
        return InputSys.instance.MainHeroEntity!;
    }
}
