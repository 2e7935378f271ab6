/*
 * Checks the questions and the seats on the main window's team panel. A question is an active
 * child of TeamMessage, and Asked lists their names. The tests raise one by a press or a push and
 * then let the team, a mate or the inviter go, to see which questions go along. The rest look at
 * the seats: names, recommended heroes and the bubble of a friend.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TeamQuestionTests() : LobbyWindowTest("Window/500")
{
    private static Node Team => UIManager.Inst.GetWindow(Windows.Main)!.Transform.Need("Team");

    [Fact]
    public void Whoever_withdraws_his_invitation_makes_room_for_the_next_one_and_in_his_seat()
    {
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SamplePlayer.Uid });
        Hub.Pushes.Run(new s2c_onGetTeamInvite { Uid = 1, Nickname = "Bert" });
        Hub.Pushes.Run(new s2c_onGetTeamInvite { Uid = 2, Nickname = "Cleo" });
        // Bert is asking and is also awaited in the left seat, which his shadow shows. One
        // withdrawal must clear both and let Cleo's waiting invitation come up.
        Hub.MainSceneMgr.Await(MainSceneMgr.LeftSeat, 1, "Bert");
        Assert.Equal(("Bert", true), (Inviter(), IsKept()));
        Hub.Pushes.Run(new s2c_onCancelTeamInvite { Uid = 1 });
        Assert.Equal(("Cleo", false), (Inviter(), IsKept()));

        string Inviter() => Team.Need<Text>("TeamMessage/tips_invite/txt_Content").text;
        bool IsKept() => Team.Need("palys/ctrl_Shadow/img_Shadow0").Active;
    }

    [Fact]
    public void Whoever_has_renamed_himself_comes_back_with_his_new_name()
    {
        Hub.personalDateMgr.SendMsg_ChangedName("Anna", () => { });
        RunFrames(2);
        // The name must come from the player's data when the window opens again, not from what was
        // last on view.
        UIManager.Inst.CloseWindow(Windows.Main);
        UIManager.Inst.ShowWindow(Windows.Main);
        Assert.Equal("Anna", Team.Need<Text>("palys/ctrl_User/ctrl_Player1/ctrl_PlayerState/nameTex").text);
    }

    [Fact]
    public void The_heroes_of_a_mate_come_although_his_team_was_told_anew_meanwhile()
    {
        Node mate = Team.Need("palys/ctrl_User/ctrl_Player0");
        IGatewayLink server = Gateway.Link;
        DelayedGateway line = new(server);
        Gateway.Link = line;
        Press(mate, "btn_Player");
        Press(mate, "ctrl_Option/operation/recommendBtn");
        // The team is announced again while the request for heroes is under way. The answer must
        // still reach the mate's menu, which the next press opens again.
        Hub.Pushes.Run(new s2c_onInTeam { TeamId = SampleTeam.Code, Users = { new teamUser { Uid = SamplePlayer.Uid }, SampleTeam.Left } });
        Press(mate, "btn_Player");
        line.LetThrough();
        // The plain link goes back in before the frames run, so that nothing asked in them is held
        // up.
        Gateway.Link = server;
        RunFrames(2);
        Assert.Contains(mate.Need("ctrl_Option/heros").GetAll<IButton>(), hero => hero.Node is { Name: "btn_Hero", ActiveInTree: true });
    }

    [Fact]
    public void What_a_player_was_asked_goes_with_his_team_and_with_him()
    {
        Press(Team, "OutTeam/OutTeamBtn");
        Assert.Equal(["tips_out"], Asked());
        // Leaving the team removes the question about leaving, so the invitation stands alone. The
        // reset then removes that as well.
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SamplePlayer.Uid });
        Hub.Pushes.Run(new s2c_onGetTeamInvite { Uid = 1, Nickname = "Bert" });
        Assert.Equal(["tips_invite"], Asked());
        Hub.ResetData();
        Assert.Empty(Asked());
    }

    [Fact]
    public void A_question_about_a_mate_goes_with_him_and_not_with_another()
    {
        Node mate = Team.Need("palys/ctrl_User/ctrl_Player0");
        Press(mate, "btn_Player");
        Press(mate, "ctrl_Option/operation/kickBtn");
        // The question concerns the left mate. When the right one goes it must stay, and it ends
        // when the left one goes.
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SampleTeam.Right.Uid });
        Assert.Equal(["tips_kick"], Asked());
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SampleTeam.Left.Uid });
        Assert.Empty(Asked());
    }

    [Fact]
    public void A_friend_who_could_sit_beside_the_player_is_called_as_he_calls_himself()
    {
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SamplePlayer.Uid });
        // A name that looks like a markup tag would vanish if the text obeyed it; a width above
        // zero shows that its characters are drawn.
        friendInfo friend = new() { Uid = 1, Nickname = "<b>", State = friendInfo.Types.E_friendState.Friend };
        Hub.FriendMgr.Enter(new s2c_connector_main_enter { Friends = { friend } });
        Hub.Pushes.Run(new s2c_onAddFriend { Friend = friend });
        Assert.NotEqual(0, Team.Need<Text>("palys/ctrl_User/ctrl_Player0/bubblingbox/nameTex").PreferredWidth);
    }

    private static IEnumerable<string> Asked() => Team.Need("TeamMessage").Children.Where(question => question.Active).Select(question => question.Name);
}
