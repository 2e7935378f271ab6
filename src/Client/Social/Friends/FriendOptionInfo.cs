using Valley.Engine;

namespace Valley.Client;

[Flags]
public enum EOptionType
{
    None = 0,
    Check = 1,
    Delete = 2,
    Add = 4,
}

/// <summary>With what the menu for a player is shown.</summary>
/// <param name="target">The menu opens beside it.</param>
/// <param name="eFriendFrom">How the player was met, if he is to be asked for friendship.</param>
public sealed record FriendOptionInfo(int uid, Node target, EOptionType optionType, EFriendFrom eFriendFrom);
