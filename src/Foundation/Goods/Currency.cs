namespace Valley.Foundation;

/// <summary>What the player pays with, as tables and messages number it.</summary>
public enum Currency
{
    Diamonds = 1,
    Gold = 2,
}
