/*
 * Walks through the lobby by pressing the buttons of its windows, into battles and other windows
 * and back again. The helpers find a button by its path below the window's node, so a renamed node
 * breaks these tests. A press that needs the server or some loading is followed by RunUntil; where
 * the window has to change at once, the check follows directly.
 */
using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

/// <summary>What every player does again and again, only with the buttons that he sees.</summary>
public sealed class LobbyPathTest : OnlineTest
{
    private const int Arena = 2, Camp = 3;

    [Fact]
    public void From_the_lobby_over_the_choice_of_a_map_into_a_battle_and_back()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));

        ChooseMap(Arena);
        // The window closes at once, but the chosen map is known only after the server's answer,
        // hence the wait below.
        Assert.True(IsOpen(Windows.Main) && !IsOpen(Windows.Dungeon));
        RunUntil(() => Hub.dungeonMgr.mapID == Arena);

        Press(Windows.Main, "ctrl_brode/readyBtn");
        RunUntil(() => Widget(WidgetEnum.BattleLoad).IsOpen);
        Assert.False(Widget(WidgetEnum.BattleMatching).IsOpen);
        // The loading window has to be gone and the opening time over before he gives up.
        RunUntil(() => !Widget(WidgetEnum.BattleLoad).IsOpen && FrameSyncSys.time > MobaGameSys.OpeningTime);

        Gateway.Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        MobaGameSys.instance.QuitBattleScene();
        WidgetWindow result = Widget(WidgetEnum.BattleOver);
        Assert.True(result.IsOpen);
        // The result has two pages, and the button of the first has to be pressed before that of
        // the second leads to the lobby.
        foreach (string button in (string[])["podiumUIfar/affirmBtn", "podiumUInear/ToMainBtn"])
            result.Transform.Need<IButton>("subWinPodium/" + button).onClick.Invoke();
        Assert.True(IsOpen(Windows.Main));
    }

    [Fact]
    public void A_lesson_of_the_training_camp_ends_in_the_lobby()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        ChooseMap(Camp);
        Assert.True(IsOpen(Windows.NoviceGuide) && !IsOpen(Windows.Dungeon));
        PressRow(Windows.NoviceGuide, 0);
        RunUntil(() => MobaGameSys.instance.IsRunning && !Widget(WidgetEnum.BattleLoad).IsOpen);
        // Ends the lesson directly with a winner instead of playing it through.
        MobaGameSys.instance.ReqGameEnd(ECamp.ERed);
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        MobaGameSys.instance.QuitBattleScene();
        RunUntil(() => IsOpen(Windows.Main));
    }

    [Fact]
    public void Every_way_out_of_the_main_scene_leads_back()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        (string Button, Windows Window)[] ways =
        [
            ("allButton/player_dateButton", Windows.PersonalDate), ("allButton/trophy_Button", Windows.CupReward), ("allButton/email_Button", Windows.Mail),
            ("allButton/set_Button", Windows.Setting), ("allButton/friend_Button", Windows.Friend), ("ctrl_table/pack_Button", Windows.Bag),
            ("ctrl_table/hero_Button", Windows.HeroList), ("ctrl_table/zhanLing_Button", Windows.ZhanLing), ("ctrl_table/pet_Button", Windows.PetSelectUi),
            ("ctrl_table/skill_Button", Windows.TuJian), ("ctrl_brode/activity_Button", Windows.CommonActivity), ("ctrl_brode/task_Button", Windows.Task),
            ("ctrl_brode/shop_Button", Windows.Store), ("ctrl_brode/ranking_Button", Windows.Ranking), ("ctrl_brode/ChangeMode", Windows.Dungeon),
        ];
        // Each round ends in the main window, where the next one begins. The messages name the
        // window, as one loop checks them all.
        foreach ((string button, Windows window) in ways)
        {
            Press(Windows.Main, button);
            RunUntil(() => IsOpen(window));
            Assert.False(IsOpen(Windows.Main), $"{window} leaves the main scene open");
            UIManager.Inst.GetWindow(window)!.BackTrack();
            Assert.True(IsOpen(Windows.Main) && !IsOpen(window), $"{window} does not lead back");
        }
    }

    /// <summary>
    /// Goes through the classes found by their attribute and asks for a window by each id, so a
    /// marked class that yields none fails here.
    /// </summary>
    [Fact]
    public void Whatever_is_marked_as_a_widget_can_be_shown() => Assert.All(
        UIWidgetManager.Inst.GetAllClassDatas(), found => Assert.NotNull(UIWidgetManager.Inst.GetWidgetWindow(((UIWidgetAttribute)found.Attribute).Id)));

    private static void ChooseMap(int id)
    {
        Press(Windows.Main, "ctrl_brode/ChangeMode");
        Assert.True(IsOpen(Windows.Dungeon) && !IsOpen(Windows.Main));
        // The list shows maps by row, not by id, so the row is looked up in dungeonInfos; both
        // must have the same order. An unknown id would give row -1.
        PressRow(Windows.Dungeon, Hub.dungeonMgr.dungeonInfos.FindIndex(map => map.id == id));
    }

    /// <summary>
    /// The list must already be filled, as the row is fetched without waiting.
    /// </summary>
    private static void PressRow(Windows window, int row) =>
        Window(window).Need<IPageList>("PageList").GetItemByIndex(row)!.Need<IButton>().onClick.Invoke();

    private static Node Window(Windows window) => UIManager.Inst.GetWindow(window)!.Transform;

    private static WidgetWindow Widget(WidgetEnum widget) => UIWidgetManager.Inst.GetWidgetWindow(widget)!;

    private static void Press(Windows window, string button) => Window(window).Need<IButton>(button).onClick.Invoke();
}
