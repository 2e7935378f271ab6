/*
 * Fills the invitation window's list with friends and handles the buttons of their rows.
 * ShowFriends sorts a copy into _friends and has the page list draw each row with ShowFriend,
 * which takes the wording and the buttons from StateOf. An accepted invitation is stored in
 * MainSceneMgr with Await, and StateOf reads it from there at the next redraw.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The friends, and whether each can come.</summary>
public sealed partial class UIWidget_addPersons
{
    private const string FriendTemplate = "Windows/MainScene/Item_addPersons";

    private List<FriendClientInfo> _friends = [];

    /// <summary>
    /// News is ignored while the window is closed; Show draws the list anew, so the change is seen
    /// at the next opening.
    /// </summary>
    private void FollowFriends(BaseLobbySignal news, Action show) => news.AddListener(() =>
    {
        if (IsOpen) show();
    });

    private void ShowFriends()
    {
        // Must be set before Data is called, since ShowFriend reads it by row number.
        _friends = [.. Hub.FriendMgr.GetFriendList().OrderByDescending(friend => friend.score)];
        _dataIsNone.Active = _friends.Count == 0;
        _pageList.Data(_friends.Count, FriendTemplate, ShowFriend);
    }

    private void ShowFriend(int row, Node cell)
    {
        FriendClientInfo friend = _friends[row];
        cell.Need<Image>("head").Sprite = AnalysisInTranslate.GetPlayerHeadSprite(friend.headID);
        cell.Need<Image>("head/frame").Sprite = AnalysisInTranslate.GetPictureFrameSprite(friend.frameID);
        cell.Need<Text>("name").text = Markup.Escape(friend.nickname);
        cell.Need<Text>("trophy/trophyTex").text = friend.score.ToString("N0");

        (int words, bool canPress, bool canCome) = StateOf(friend);
        // StateOf takes the first case that fits: an invited friend outside a team reads as
        // invited even when offline, and one who plays in a team reads as playing. A friend who is
        // merely in a team gets (InTeam, true, false), a grey button without an action.
        IButton invite = cell.Need<IButton>("inviteBtn");
        invite.Node.Active = canPress;
        cell.Need("img_Hit").Active = !canPress;
        AnalysisInTranslate.SetText(cell.Find<Text>(canPress ? "inviteBtn/inviteTex" : "img_Hit/hitTex"), words);
        AnalysisInTranslate.SetButtonSprite(invite, canCome ? ButtonColors.Green : ButtonColors.Grey);
        // Set rather than added, because a cell can be drawn again and must not keep the action of
        // an earlier state.
        invite.onClick.SetListener(canCome ? () => Invite(friend) : null);

        IButton blocked = cell.Need<IButton>("btn_Shield");
        blocked.Node.Active = Team.notTeamInviteList.Contains(friend.uid);
        blocked.onClick.SetListener(() => Popups.Ask(MainSceneConst.Unblock,
            () => Team.SendMsg_BlackOrNotTeamInvite(friend.uid, false, () => _pageList.UpdateItemByIndex(row))));
    }

    /// <summary>What is said of him, whether that is a button, and whether it invites him.</summary>
    private static (int Words, bool CanPress, bool CanCome) StateOf(FriendClientInfo friend) => friend switch
    {
        { IsInTeam: false } when Team.addPersonUIDArr.Contains(friend.uid) => (MainSceneConst.HasInvited, true, false),
        { IsOffline: true } => (MainSceneConst.Offline, false, false),
        { IsPlaying: true } => (MainSceneConst.Playing, false, false),
        { IsMatching: true } => (MainSceneConst.Matching, false, false),
        { IsInTeam: true } => (MainSceneConst.InTeam, true, false),
        _ => (MainSceneConst.Invite, true, true),
    };

    /// <summary>His seat is kept until he answers.</summary>
    private void Invite(FriendClientInfo friend)
    {
        // Copied at the press, because Show may give _addIndex another seat before the reply
        // comes.
        int seat = _addIndex;
        Team.SendMsg_Invite(friend.uid, () =>
        {
            Team.Await(seat, friend.uid, friend.nickname);
            // By then he may be looking for somebody else.
            if (_addIndex == seat) Hide();
            else _pageList.UpdateList();
        }, _pageList.UpdateList);
    }
}
