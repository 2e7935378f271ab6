/*
 * Keeps the player's own sign, the two seats beside him and the ready button in step with the team
 * manager, which holds the data they read. Init builds both seats and subscribes to team, name and
 * friend events; from then on Refresh redraws the whole, while ShowMates, ShowSelf and
 * SuggestFriends redraw less. The seats report back through the callbacks set in NewSeat. While a
 * menu is open, a button behind it closes it when pressed.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The team around the player. It follows the team also while the main scene is closed.</summary>
public sealed partial class TeamSeats(Node transform, SeatModels models, ReadyButton ready) : SubWindow(transform)
{
    [TransformPath("palys/ctrl_User/operationRay")] private readonly IButton _operationRay = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player0")] private readonly Node _firstPlayer = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player2")] private readonly Node _thirdPlayer = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player1/ctrl_PlayerState")] private readonly Node _ownState = null!;
    [TransformPath("palys/ctrl_Shadow/img_Shadow0")] private readonly Node _firstShadow = null!;
    [TransformPath("palys/ctrl_Shadow/img_Shadow2")] private readonly Node _secondShadow = null!;
    [TransformPath("OutTeam")] private readonly Node _outTeam = null!;
    [TransformPath("OutTeam/yardValueTex")] private readonly Text _codeText = null!;
    [TransformPath("OutTeam/OutTeamBtn")] private readonly IButton _outTeamButton = null!;

    private MemberSign _ownSign = null!;
    private MateSeat _left = null!, _right = null!;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    private MateSeat[] Mates => [_left, _right];

    public override void Init()
    {
        base.Init();
        _ownSign = new MemberSign(_ownState);
        _left = NewSeat(_firstPlayer, MainSceneMgr.LeftSeat, _firstShadow);
        _right = NewSeat(_thirdPlayer, MainSceneMgr.RightSeat, _secondShadow);
        _operationRay.onClick.AddListener(ClearAllOperation);
        _outTeamButton.onClick.AddListener(AskToLeave);
        InitQuestions();
        ListenToTeam();
        Hub.personalDateMgr.NameChanged.AddListener(ShowSelf);
        Hub.FriendMgr.FriendChanged.AddListener(SuggestFriends);
        Hub.FriendMgr.FriendsChanged.AddListener(SuggestFriends);
    }

    /// <summary>The player has come to the main scene, or is told everything anew.</summary>
    public void UpdateTeam()
    {
        // The counterpart of the true that is sent on the way to the hero list.
        if (Team.teamInfo.isInTeam) Team.SendMsg_InOrOutHeroChoose(false);
        Refresh();
    }

    public void Refresh()
    {
        TeamInfo team = Team.teamInfo;
        BDebug.Log($"队伍状态,重载队伍 我的团队码{team.teamId}队伍人数{team.listTeam.Count}", LogType.UI);
        _outTeam.Active = team.isInTeam;
        _codeText.text = team.teamId;
        ShowSelf();
        // What others asked him while he was alone and elsewhere is out of date.
        if (!team.isInTeam) Team.listTeamInvite.Clear();
        CloseOutdatedQuestions();
        ShowMates();
    }

    /// <summary>The player's hero has changed, and with him how high his name hangs.</summary>
    public void PlaceOwnSign() => models.PlaceOver(MainSceneMgr.OwnSeat, _ownState.Rect!);

    private void ShowMates()
    {
        ClearAllOperation();
        // Both names go before either seat is filled, since a friend offered in the other seat is
        // passed over. With friends A and B and A still on the right, the left would get B and the
        // two would change places.
        foreach (MateSeat seat in Mates) seat.ForgetSuggestion();
        _left.Refresh(() => SuggestFriend(_right));
        _right.Refresh(() => SuggestFriend(_left));
    }

    private MateSeat NewSeat(Node place, int number, Node shadow)
    {
        MateSeat seat = new(place, number, models)
        {
            MenuOpened = opened =>
            {
                // Closes the other seat's menu along with this one's, which MateSeat opens after
                // the callback.
                ClearAllOperation();
                _operationRay.Node.Active = true;
                // The ray goes over its siblings and the opened seat over the ray, so the menu can
                // be pressed and a press beside it closes the menu.
                _operationRay.Node.SetAsLast();
                opened.Transform.SetAsLast();
            },
            MenuClosed = ClearAllOperation,
            Kick = AskToKick,
            TakeBack = uid =>
            {
                Team.SendMsg_CancelInvite(uid);
                // Does not wait for an answer: the seat is freed at once.
                StopAwaiting(uid);
            },
        };
        seat.Init(shadow);
        return seat;
    }

    /// <summary>Whoever has answered, or is no longer wanted, leaves his seat to somebody else.</summary>
    private void StopAwaiting(int uid)
    {
        // A result below zero leaves the seats as they are, and with them an open menu.
        if (Team.StopAwaiting(uid) >= 0) ShowMates();
    }

    private void ShowSelf()
    {
        if (Team.teamInfo.p_m is { } self) _ownSign.Show(self, Team.teamInfo.Leads(self));
        else _ownSign.Hide();
        ready.Refresh();
    }

    private void ClearAllOperation()
    {
        foreach (MateSeat seat in Mates) seat.CloseMenu();
        _operationRay.Node.Active = false;
    }

    private void SuggestFriends()
    {
        // The left seat chooses against the name still shown on the right, the right one against
        // the left's new name, so no friend is offered twice. If A was left and B right and A goes
        // offline, the left becomes empty and B stays, unless a third friend can come.
        _left.Suggest(() => SuggestFriend(_right));
        _right.Suggest(() => SuggestFriend(_left));
    }

    /// <summary>The first friend who could come at once and is not offered for the other seat.</summary>
    private static string SuggestFriend(MateSeat other) => Hub.FriendMgr.GetFriendList().Find(friend =>
        friend.IsOnline && !Team.teamInfo.IdInTeam(friend.uid) && friend.nickname != other.Suggested
        && !Team.addPersonUIDArr.Contains(friend.uid))?.nickname ?? "";
}
