using CsMsg;

namespace Valley.Client;

/// <summary>One line of a ranking.</summary>
public sealed record TrophyDateItem(int rankingNum, int uid, int headId, int frameId, string name, int TrophyNum, float winNum);

/// <summary>The ranking of everybody, and that of the player with his friends.</summary>
public sealed class TrophyDateInfo
{
    /// <summary>The rank of somebody who is in no list.</summary>
    public const int Unranked = 10_000_000;

    public TrophyDateInfo(s2c_info_main_getRankList reply)
    {
        int uid = Hub.mUserInfo.Uid;
        HashSet<int> circle = [uid, .. Hub.FriendMgr.GetFriendList().Select(friend => friend.uid)];
        TrophyDates = [.. reply.List.Select((user, place) =>
            new TrophyDateItem(place + 1, user.Uid, user.HeadId, user.FrameId, user.Nickname, user.Score, user.WinPro))];
        friendTrophyDates = [.. TrophyDates.Where(row => circle.Contains(row.uid) && row.TrophyNum > 0).Select((row, place) => row with { rankingNum = place + 1 })];

        PersonalDateInfo own = Hub.personalDateMgr.personalDateInfo;
        my = (TrophyDates.Find(row => row.uid == uid)
            ?? new TrophyDateItem(Unranked, uid, 0, 0, Hub.mUserInfo.Nickname, own.seasonTrophy, own.mapWin)) with { headId = own.headAt, frameId = own.frameAt };
    }

    /// <summary>The player's line.</summary>
    public TrophyDateItem my { get; }

    public List<TrophyDateItem> TrophyDates { get; }

    public List<TrophyDateItem> friendTrophyDates { get; }
}
