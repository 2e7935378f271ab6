using CsMsg;

namespace Valley.Client;

/// <summary>Where a request for friendship came from.</summary>
public enum EFriendFrom
{
    None = 0,
    System = 1,
    Search = 2,
    Game = 3,
}

/// <summary>A friend, somebody who wants to be one, or somebody recommended.</summary>
public sealed class FriendClientInfo(friendInfo info)
{
    private const int Online = 0, Matching = 1, Playing = 2;

    public int uid { get; } = info.Uid;

    public string nickname { get; set; } = info.Nickname;

    public int headID { get; set; } = info.HeadId;

    public int frameID { get; set; } = info.FrameId;

    public int score { get; set; } = info.Score;

    /// <summary>The second in which the player went offline, or one of three small numbers.</summary>
    public int time { get; set; } = info.Time;

    public EFriendFrom fromType { get; } = (EFriendFrom)info.FromT;

    public string teamCode { get; set; } = info.TeamId;

    public bool IsOnline => time == Online;

    public bool IsMatching => time == Matching;

    public bool IsPlaying => time == Playing;

    public bool IsOffline => time is not (Online or Matching or Playing);

    public bool IsInTeam => !string.IsNullOrEmpty(teamCode);
}
