namespace Valley.Interface;

/// <summary>What a widget shows as it is, also where it is a number, such as a player's name.</summary>
public sealed record Words(string Text);
