using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Play;

using Windows = Valley.Client.Windows;

/// <summary>What every player does again and again, only with the buttons that he sees.</summary>
public sealed class LobbyPathTest : OnlineTest
{
    private const int Arena = 2;

    [Fact]
    public void From_the_lobby_over_the_choice_of_a_map_into_a_battle_and_back()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));

        Press(Windows.Main, "ctrl_brode/ChangeMode");
        Assert.True(IsOpen(Windows.Dungeon) && !IsOpen(Windows.Main));
        int row = Hub.dungeonMgr.dungeonInfos.FindIndex(map => map.id == Arena);
        Window(Windows.Dungeon).Find<IPageList>("PageList")!.GetItemByIndex(row)!.Get<IButton>()!.onClick.Invoke();
        Assert.True(IsOpen(Windows.Main) && !IsOpen(Windows.Dungeon));
        RunUntil(() => Hub.dungeonMgr.mapID == Arena);

        Press(Windows.Main, "ctrl_brode/readyBtn");
        RunUntil(() => Widget(WidgetEnum.BattleLoad).IsOpen);
        Assert.False(Widget(WidgetEnum.BattleMatching).IsOpen);
        RunUntil(() => !Widget(WidgetEnum.BattleLoad).IsOpen && FrameSyncSys.time > MobaGameSys.OpeningTime);

        Gateway.Send("info.game.giveUpOrNot", new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        MobaGameSys.instance.QuitBattleScene();
        WidgetWindow result = Widget(WidgetEnum.BattleOver);
        Assert.True(result.IsOpen);
        foreach (string button in (string[])["podiumUIfar/affirmBtn", "podiumUInear/ToMainBtn"])
            result.Transform.Find<IButton>("subWinPodium/" + button)!.onClick.Invoke();
        Assert.True(IsOpen(Windows.Main));
    }

    private static Node Window(Windows window) => UIManager.Inst.GetWindow((int)window)!.Transform;

    private static WidgetWindow Widget(WidgetEnum widget) => UIWidgetManager.Inst.GetWidgetWindow((int)widget)!;

    private static void Press(Windows window, string button) => Window(window).Find<IButton>(button)!.onClick.Invoke();
}
