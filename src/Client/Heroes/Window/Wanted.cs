using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player lacks. The window to which <see cref="WaysToGet"/> leads him is told.</summary>
/// <param name="Subject">The hero, the pet or the skin itself.</param>
public sealed record Wanted(ItemType Type, ItemOwner Owner, int Subject)
{
    public bool IsIn(ItemConfig item) => (item.type, item.Owner, item.Subject) == (Type, Owner, Subject);
}
