namespace Valley.Client;

/// <summary>The texts that the main scene and everything about teams fill in themselves.</summary>
public static class MainSceneConst
{
    public const int Fight = 92900000, GetReady = 92900001, NotReady = 92900002;
    public const int RecommendedBy = 90110222, NoMoreFrom = 90110125, KickQuestion = 90110120;
    public const int CodeTooShort = 90110126, Invited = 90110127, Refused = 90110128, Kicked = 90110129, Unblock = 90110130;
    public const int NoCodeYet = 90110137, NoInvitations = 90110138, JoinMyTeam = 90110213;
    public const int Invite = 90110218, HasInvited = 90110219, Offline = 90110220, InTeam = 90110221, Matching = 90110135, Playing = 90110136;

    /// <summary>What a member is doing, by <see cref="TeamInfo.TeamUserState"/>.</summary>
    public static int TeamState(TeamInfo.TeamUserState state) => 90110131 + (int)state;
}
