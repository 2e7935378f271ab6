/*
 * Journeys through the main scene and what it opens, made with the mouse and keys of the real
 * display. Each test first signs up, by BecomeAPlayer or SignUp, then presses what it finds by
 * node path and waits with Await until the game's own state shows the effect. GoHome closes
 * whatever is left open, so that the next press finds the main scene free. Where the journey needs
 * something that the screen doesn't give, such as money or a friend, the test asks the server or a
 * second player.
 */
using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Play;

namespace Valley.Tests.Desktop;

using Windows = Valley.Interface.Windows;

public sealed class LobbyJourneys : JourneyTest
{
    /// <summary>
    /// Looked up at each use, and waits until the main scene is in sight.
    /// </summary>
    private Node Lobby => See("Window_MainScene");

    [Fact]
    public void Every_button_of_the_main_scene_leads_somewhere_and_back_in_a_window_of_any_shape()
    {
        BecomeAPlayer();
        // The three shapes are 16:9, 4:3 and a wider one, about 2.4:1; the way back changes
        // between Escape and the mouse.
        foreach ((int width, int height, bool byKey) in ((int, int, bool)[])[(1280, 720, true), (960, 720, false), (1280, 536, true)])
        {
            Resize(width, height);
            // The one that begins a battle has a journey of its own.
            foreach (IButton entry in Lobby.GetAll<IButton>().Where(button => button.Node.Name != "readyBtn"))
            {
                Press(entry.Node);
                // Without this wait GoHome could find the main scene still alone and return before
                // the window has opened.
                Await($"What \"{entry.Node.Path}\" opens", () => !IsAtHome());
                CheckButtons();
                GoHome(byKey);
            }
        }
    }

    [Fact]
    public void Somebody_buys_and_invites_a_friend()
    {
        BecomeAPlayer();
        // The purchase needs money that a new player might not have.
        Server.Command(Hub.mUserInfo.Uid, "addmoney 2 100000");
        Press(Lobby, "ctrl_brode/shop_Button");
        // Takes the first card that is free to press and whose "ctrl_Hide", a sibling of its
        // "img_Bg", is active.
        Press(See("Window_Store"), card => card.Name == "img_Bg" && card.Parent!.Find("ctrl_Hide") is { Active: true });
        // Noted before the purchase, since the bill is recognised only by the gold having become
        // less.
        long gold = Hub.mUserInfo.Gold;
        Press(See("UIWidget_BuyItem"), "img_Bg/btn_Buy");
        Await("The bill", () => Hub.mUserInfo.Gold < gold);
        GoHome(byKey: true);

        using OtherPlayer berta = Register("berta");
        // The request must have arrived before it can be agreed to, and the friendship must stand
        // before the invitation; hence a wait after each.
        berta.Send(new c2s_info_friend_askFriend { Uid = Hub.mUserInfo.Uid });
        RunWith(berta, () => Hub.FriendMgr.GetFriendRequestList().Count == 1);
        Hub.FriendMgr.ReqAgreeFriend(berta.Uid);
        RunWith(berta, () => Hub.FriendMgr.IsMyFriendByUID(berta.Uid));
        Press(Lobby, "Team/palys/ctrl_User/ctrl_Player2/addPerson");
        Press(See("UIWidget_addPersons"), button => button.Name == "inviteBtn");
        Await("His place", () => Lobby.Need("Team/palys/ctrl_Shadow/img_Shadow2").Active);
    }

    [Fact]
    public void Somebody_reads_another_language_logs_out_and_comes_back()
    {
        BecomeAPlayer();
        string begin = Lobby.Need<Text>("ctrl_brode/readyBtn/text").text;
        Press(Lobby, "allButton/set_Button");
        // This node is used again below, after the window has been closed and reopened.
        Node settings = See("Window_Setting");
        Press(settings, "Panel/dropdown");
        // Picks the other one of two languages: with 0 as the last choice it presses entry 1, with
        // 1 entry 0.
        Press(settings, $"Panel/dropdown/emnu/{1 - SettingMgr.GetLastchoice()}");
        GoHome(byKey: false);
        // The text on the same button must have changed, whichever language came first.
        Assert.NotEqual(begin, Lobby.Need<Text>("ctrl_brode/readyBtn/text").text);

        Press(Lobby, "allButton/set_Button");
        Press(settings, "Panel/ctrl_Hor/logout_Button");
        Press(See("UIWidget_DoubleSelect"), "panel/btn_Sure");
        Press(See("Window_OtherLogin"), "subwindow_channel/ctrl_Hor/btn_loginAccount");
        // Only the password is typed, so the cursor must come to an empty field by itself.
        Enter("secret");
        GoHome(byKey: true);
    }

    [Fact]
    public void Somebody_is_called_away_from_the_tutorial()
    {
        SignUp();
        // BecomeAPlayer presses "btn_Cancel" here and so goes without the tutorial.
        Press(See("UIWidget_GiveName"), "guide/btn_Sure");
        // The time scale is 0 while a picture of the tutorial holds up the battle; Escape has to
        // work even then.
        Await("The first picture", () => MobaGameSys.instance is { IsRunning: true, TimeScale: 0 });
        BasePanel settings = PanelManager.Inst.GetPanel(PanelId.Settings)!;
        // Escape opens the settings, closes them and opens them again, so that the button to give
        // up is in reach afterwards.
        foreach (bool isOpen in (bool[])[true, false, true])
        {
            Hold("Escape", Key.Escape, () => true);
            Await($"The settings, open: {isOpen}", () => settings.IsActive == isOpen);
        }
        Press(settings.Root!, "Panel/btn_surrender");
        // The name is entered only now, after the tutorial has been left.
        Enter("Anna");
        Press(See("UIWidget_NewPlayerGuide"), "GuideTran");
        Await("The main scene", IsAtHome);
    }

    [Fact]
    public void Somebody_fights_gives_up_and_reads_the_result()
    {
        BecomeAPlayer();
        // In a duel nobody else has a say.
        Ask<s2c_info_role_changeMap>(new c2s_info_role_changeMap { MapId = 2 });
        Press(Lobby, "ctrl_brode/readyBtn");
        // Running is not enough: the hero is steered only once the opening time is over.
        Await("The battle", () => MobaGameSys.instance.IsRunning && FrameSyncSys.time > MobaGameSys.OpeningTime);
        Node panel = PanelManager.Inst.GetPanel(PanelId.Controls)!.Root!;
        SVector3 start = InputSys.instance.MainHeroEntity!.LogicPos;
        // Keeps the key down until the hero has left his starting place, which proves that it
        // reached the battle.
        Hold("w", Key.W, () => InputSys.instance.MainHeroEntity.LogicPos != start);
        Press(panel, "TopRightParent/btn_set");
        Press(PanelManager.Inst.GetPanel(PanelId.Settings)!.Root!, "Panel/btn_surrender");
        Node result = See("UIWidget_BattleOver");
        Press(result, "subWinPodium/podiumUIfar/affirmBtn");
        Press(result, "subWinPodium/podiumUInear/ToMainBtn");
        GoHome(byKey: true);
    }
}
