/*
 * Checks whom the player can invite and who is suggested beside the empty seats. The constructor
 * takes him out of his team and opens the invitation list for the left seat, so the tests begin
 * with that list on view. They then delay an answer or log in again and count the buttons or
 * bubbles that remain.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

/// <summary>The player is alone and looks for somebody to fight beside him.</summary>
public sealed class InvitationTests : LobbyWindowTest
{
    private const int Playing = 2, Gone = 1000;

    public InvitationTests() : base("Window/500")
    {
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = SamplePlayer.Uid });
        LookFor(MainSceneMgr.LeftSeat);
    }

    private static WidgetWindow Friends => UIWidgetManager.Inst.FindWidget(WidgetEnum.addPersons)!;

    [Fact]
    public void An_invitation_that_is_answered_late_leaves_whoever_looks_for_the_next_one_alone()
    {
        DelayedGateway line = new(Gateway.Link);
        Gateway.Link = line;
        CanCome().First().onClick.Invoke();
        Friends.Hide();
        // The list is closed and opened for the other seat while the first invitation is
        // unanswered. The late answer may take one friend off the list but must not close it.
        LookFor(MainSceneMgr.RightSeat);
        int others = CanCome().Count();
        line.LetThrough();
        Assert.Equal((true, others - 1), (Friends.IsOpen, CanCome().Count()));
    }

    [Fact]
    public void After_a_lost_link_he_still_sees_who_begins_to_fight()
    {
        // The login brings the friends anew while the list stays open; later changes must still
        // reach it.
        Hub.NetSetBaseInfo(Server.Entry());
        Assert.NotEmpty(CanCome());
        foreach (FriendClientInfo friend in Hub.FriendMgr.GetFriendList())
            Hub.Pushes.Run(new s2c_onFriendInfoChange { Uid = friend.uid, Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.Time1, Time = Playing });
        Assert.Empty(CanCome());
    }

    [Fact]
    public void After_a_lost_link_nobody_is_suggested_who_has_gone_meanwhile()
    {
        Assert.NotEmpty(Suggested());
        // The entry leaves the player without a team and open to invitations, so suggestions can
        // fail to appear only because the friends are gone.
        s2c_connector_main_enter entry = Server.Entry();
        (entry.Role.TeamId, entry.Role.IfTeamInvite) = ("", true);
        entry.Role.TeamUsers.Clear();
        foreach (friendInfo friend in entry.Friends) friend.Time = Gone;
        Hub.NetSetBaseInfo(entry);
        Assert.Empty(Suggested());
    }

    /// <summary>
    /// Finds a bubble through the texts in it, so one with two texts is returned twice; that is
    /// enough to tell some from none.
    /// </summary>
    private static IEnumerable<Node> Suggested() =>
        UIManager.Inst.GetWindow(Windows.Main)!.Transform.GetAll<Text>().Select(text => text.Node.Parent!).Where(bubble => bubble is { Name: "bubblingbox", ActiveInTree: true });

    private static void LookFor(int seat)
    {
        Hub.MainSceneMgr.OpenInviteWin(seat);
        RunFrames(2);
    }

    /// <summary>
    /// Goes by the label as well as the button, because a friend who cannot be invited now may
    /// still have a visible button with other words.
    /// </summary>
    private static IEnumerable<IButton> CanCome() => Friends.Transform.GetAll<IButton>().Where(
        button => button.Node is { Name: "inviteBtn", ActiveInTree: true } && button.Need<Text>("inviteTex").text == AnalysisInTranslate.GetTableInTranslate(MainSceneConst.Invite));
}
