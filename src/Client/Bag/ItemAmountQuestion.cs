namespace Valley.Client;

/// <summary>How many of an item does the player want to use or to sell?</summary>
public sealed record ItemAmountQuestion(ItemInfo Item, bool IsSale);
