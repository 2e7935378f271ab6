/*
 * Draws the player's team from the team data: his own sign, and two seats beside him that can each
 * suggest a friend. Init builds the sign and the seats and must run first; from then on UpdateTeam
 * and Refresh redraw the whole from Team.teamInfo instead of changing single parts. The seats
 * report presses through callbacks set in NewSeat. Their menus go together with operationRay: a
 * press on it runs ClearAllOperation, which closes the menus and switches it off.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The team around the player. It follows the team also while the main scene is closed.</summary>
public sealed partial class TeamSeats(Node transform, SeatModels models, ReadyButton ready) : SubWindow(transform)
{
    [TransformPath("palys/ctrl_User/operationRay")] private readonly IButton operationRay = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player0")] private readonly Node ctrl_Player0 = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player2")] private readonly Node ctrl_Player2 = null!;
    [TransformPath("palys/ctrl_User/ctrl_Player1/ctrl_PlayerState")] private readonly Node ownState = null!;
    [TransformPath("palys/ctrl_Shadow/img_Shadow0")] private readonly Node img_Shadow0 = null!;
    [TransformPath("palys/ctrl_Shadow/img_Shadow2")] private readonly Node img_Shadow2 = null!;
    [TransformPath("OutTeam")] private readonly Node outTeam = null!;
    [TransformPath("OutTeam/yardValueTex")] private readonly Text yardValueTex = null!;
    [TransformPath("OutTeam/OutTeamBtn")] private readonly IButton OutTeamBtn = null!;

    private MemberSign ownSign = null!;
    private MateSeat left = null!, right = null!;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    private MateSeat[] Mates => [left, right];

    public override void Init()
    {
        base.Init();
        ownSign = new MemberSign(ownState);
        left = NewSeat(ctrl_Player0, MainSceneMgr.LeftSeat, img_Shadow0);
        right = NewSeat(ctrl_Player2, MainSceneMgr.RightSeat, img_Shadow2);
        operationRay.onClick.AddListener(ClearAllOperation);
        OutTeamBtn.onClick.AddListener(AskToLeave);
        InitQuestions();
        ListenToTeam();
        // A change among the friends can make a suggestion out of date, so both seats look again,
        // each avoiding the name that the other one offers. Refresh would do it too, but it would
        // also close a menu that the player has open.
        foreach (string key in (string[])["OnFriendInfoChange", "OnAddFriend", "OnDelFriend"])
            Hub.FriendMgr.Data.AddListener(key, _ =>
            {
                left.Suggest(() => SuggestFriend(right));
                right.Suggest(() => SuggestFriend(left));
            }, false);
    }

    /// <summary>The player has come to the main scene, or is told everything anew.</summary>
    public void UpdateTeam()
    {
        // Only a member of a team sends that he is out of the hero choice; without a team there is
        // just the redraw.
        if (Team.teamInfo.isInTeam) Team.SendMsg_InOrOutHeroChoose(false);
        Refresh();
    }

    public void Refresh()
    {
        TeamInfo team = Team.teamInfo;
        BDebug.Log($"队伍状态,重载队伍 我的团队码{team.teamId}队伍人数{team.listTeam.Count}", LogType.UI);
        ClearAllOperation();
        outTeam.Active = team.isInTeam;
        yardValueTex.text = team.teamId;
        ShowSelf();
        // What others asked him while he was alone and elsewhere is out of date.
        if (!team.isInTeam) Team.listTeamInvite.Clear();
        // Both seats forget before either looks for a friend, because SuggestFriend skips the name
        // that the other seat still holds. With only A free and A left over on the right, the left
        // seat would pass him by. The left seat is then refreshed first, so that the right one can
        // avoid its new choice.
        foreach (MateSeat seat in Mates) seat.ForgetSuggestion();
        left.Refresh(() => SuggestFriend(right));
        right.Refresh(() => SuggestFriend(left));
    }

    /// <summary>The player's hero has changed, and with him how high his name hangs.</summary>
    public void PlaceOwnSign() => models.PlaceOver(MainSceneMgr.OwnSeat, ownState.Rect!);

    private MateSeat NewSeat(Node place, int number, Node shadow)
    {
        MateSeat seat = new(place, number, models)
        {
            MenuOpened = opened =>
            {
                // The order matters: ClearAllOperation switches operationRay off, so it has to
                // come before the ray is switched on. The ray then goes last among its siblings
                // and the opened seat after it, which leaves the seat in front while a press
                // elsewhere on the ray closes the menu.
                ClearAllOperation();
                operationRay.Node.Active = true;
                operationRay.Node.SetAsLast();
                opened.Transform.SetAsLast();
            },
            MenuClosed = ClearAllOperation,
            Kick = AskToKick,
            TakeBack = uid =>
            {
                // The seat is redrawn at once, without waiting for an answer from the server.
                // Refresh comes last, so that it finds the invitation already struck off.
                Team.SendMsg_CancelInvite(uid);
                Team.StopAwaiting(uid);
                Refresh();
            },
        };
        seat.Init(shadow);
        return seat;
    }

    private void ShowSelf()
    {
        // Without an entry of his own in the team data the player has no sign. The ready button is
        // refreshed in both cases.
        if (Team.teamInfo.p_m is { } self) ownSign.Show(self, Team.teamInfo.Leads(self));
        else ownSign.Hide();
        ready.Refresh();
    }

    private void ClearAllOperation()
    {
        foreach (MateSeat seat in Mates) seat.CloseMenu();
        operationRay.Node.Active = false;
    }

    /// <summary>The first friend who could come at once and is not offered for the other seat.</summary>
    private static string SuggestFriend(MateSeat other) => Hub.FriendMgr.GetFriendList().Find(friend =>
        friend.IsOnline && !Team.teamInfo.IdInTeam(friend.uid) && friend.nickname != other.Suggested
        && !Team.addPersonUIDArr.Contains(friend.uid))?.nickname ?? "";
}
