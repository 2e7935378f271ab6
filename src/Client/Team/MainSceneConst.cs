namespace Valley.Client;

/// <summary>The texts and pictures of the main scene and of everything about teams.</summary>
public static class MainSceneConst
{
    public const int Fight = 92900000, GetReady = 92900001, NotReady = 92900002, ChangeMap = 92900003;
    public const int DaysAndHours = 91800121, TimeIsUp = 1022;
    public const int Leave = 90110101, PlayerCard = 90110102, Recommend = 90110103, Kick = 90110104;
    public const int LeaveQuestion = 90110107, LeaveSure = 90110108, LeaveCancel = 90110109;
    public const int RecommendCancel = 90110115, RecommendSure = 90110116, RecommendedBy = 90110222;
    public const int Invitation = 90110117, InvitationSure = 90110118, InvitationCancel = 90110119, NoMoreFrom = 90110125;
    public const int KickQuestion = 90110120, KickSure = 90110121, KickCancel = 90110122;
    public const int CodeTooShort = 90110126, Invited = 90110127, Refused = 90110128, Kicked = 90110129, Unblock = 90110130;
    public const int NoCodeYet = 90110137, NoInvitations = 90110138;
    public const int NewTeam = 90110201, UseCode = 90110202, UseSoftware = 90110203, TakeInvitations = 90110204;
    public const int JoinTitle = 90110205, JoinHint = 90110206, Join = 90110207, TeamCode = 90110211, Copy = 90110212;
    public const int Invite = 90110218, HasInvited = 90110219, Offline = 90110220, InTeam = 90110221;
    public const int Matching = 90110135, Playing = 90110136, On = 90300107, Off = 90300108, NoFriends = 90900115;

    /// <summary>What a member is doing, by <see cref="TeamInfo.TeamUserState"/>.</summary>
    public static int TeamState(TeamInfo.TeamUserState state) => 90110131 + (int)state;
}
