namespace Valley.Client;

/// <summary>Numbers and texts of everything about friends.</summary>
public static class FriendConst
{
    /// <summary>Seconds after which it no longer matters how long a friend has been away.</summary>
    public const int offlineMaxShowTime = 604800;

    public const int recommendFriendNum = 5;

    /// <summary>Rows of the table of common values.</summary>
    public const int friendMaxNumID = 17, refreshTimeID = 16;

    public const int RequestSent = 90701009, OwnCode = 90900410, Copied = 90110214;
    public const int FriendCount = 90900105, Check = 90900106, Delete = 90900107, Add = 90900401;
    public const int Online = 90900108, Playing = 90900109, Matching = 90900110;
    public const int OfflineMinutes = 90900111, OfflineHours = 90900112, OfflineDays = 90900113, OfflineLong = 90900114;

    /// <summary>By <see cref="FriendMgr.EFriendType"/>.</summary>
    public static readonly int[] tabStringList = [90900101, 90900102, 90900103, 90900104];

    /// <summary>The rows of a player's card.</summary>
    public static readonly int[] userInfoStringList =
        [90400103, 90400104, 90400105, 90400108, 90400106, 90400107, 90400109, 90400110];
}
