/*
 * Plays the forming of a team from two sides: anna is the whole client behind Hub, while berta
 * only sends protocol messages and is driven by RunWith. In one test berta joins by team id, is
 * matched and leaves; in the other she invites anna, who accepts by button. Results are read from
 * the team data and from lobby nodes, so the paths of those nodes are checked too.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

public sealed class TeamTest() : OnlineTest(patience: TimeSpan.FromHours(1))
{
    private const int Duel = 2;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    private static Node Lobby => UIManager.Inst.GetWindow(Windows.Main)!.Transform;

    [Fact]
    public void Two_players_form_a_team_and_look_for_a_battle_together()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        using OtherPlayer berta = Register("berta");

        Team.OpenInviteWin(MainSceneMgr.LeftSeat);
        WidgetWindow friends = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.addPersons)!;
        Assert.True(friends.IsOpen);
        friends.Transform.Need<IButton>("panel/newTeamBtn").onClick.Invoke();
        RunUntil(() => Team.teamInfo.isInTeam);
        friends.Hide();
        string code = Team.teamInfo.teamId;
        Server.CutLink(Hub.mUserInfo.Uid);
        UIWidget_DoubleSelect question = (UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;
        RunUntil(() => question.IsOpen);
        // No real balance is negative, so this marks the data as old. Once gold is back at zero or
        // more, the client has taken in the player's data again after the cut, and comparing the
        // team id means something.
        Hub.mUserInfo.Gold = -1;
        question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);
        Assert.Equal(code, Team.teamInfo.teamId);

        berta.Send(new c2s_info_team_joinTeam { TeamId = Team.teamInfo.teamId });
        RunWith(berta, () => Team.teamInfo.p_0?.uid == berta.Uid);
        Assert.True(Lobby.Need("Team/palys/ctrl_User/ctrl_Player0/ctrl_PlayerState").Active);
        Assert.NotEmpty(Lobby.Need("Camera/players/player0").Children);

        Lobby.Need<IButton>("ctrl_brode/readyBtn").onClick.Invoke();
        berta.Send(new c2s_info_game_ready());
        RunWith(berta, () => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleMatching)!.IsOpen);
        Assert.False(IsOpen(Windows.Main));
        // Only berta cancels, yet anna's main window must come back too.
        berta.Send(new c2s_info_game_cancelMatch());
        RunWith(berta, () => IsOpen(Windows.Main));

        berta.Send(new c2s_info_team_leaveTeam());
        RunWith(berta, () => Team.teamInfo.p_0 is null);
        Assert.Empty(Lobby.Need("Camera/players/player0").Children);
    }

    [Fact]
    public void An_invitation_is_asked_about_and_leads_into_the_team()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        using OtherPlayer berta = Register("berta");
        // Chosen before the invitation, because the last wait looks for this same map in anna's
        // own dungeonMgr.
        berta.Send(new c2s_info_role_changeMap { MapId = Duel });
        Node question = Lobby.Need("Team/TeamMessage/tips_invite");

        // Sent twice. The first one is withdrawn and must hide the question, so the second wait
        // can't be met by a question still showing.
        c2s_info_team_inviteFriendToTeam invitation = new() { Uid = Hub.mUserInfo.Uid };
        berta.Send(invitation);
        RunWith(berta, () => question.Active);
        berta.Send(new c2s_info_team_cancelTeamInvite { Uid = Hub.mUserInfo.Uid });
        RunWith(berta, () => !question.Active);

        berta.Send(invitation);
        RunWith(berta, () => question.Active);
        question.Need<IButton>("btn_Sure").onClick.Invoke();
        RunWith(berta, () => Team.teamInfo.p_0?.uid == berta.Uid);
        Assert.False(question.Active);
        Assert.False(Team.teamInfo.isMyHouse);
        RunWith(berta, () => Hub.dungeonMgr.mapID == Duel);
    }
}
