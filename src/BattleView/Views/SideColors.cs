using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Blue and red belong to the two sides: nothing else has either as its main colour.</summary>
public static class SideColors
{
    public static readonly Color Neutral = Color.FromRgb(0xf3dc9c);
    public static readonly Color Blue = Color.FromRgb(0x2f7dff);
    public static readonly Color Red = Color.FromRgb(0xff4330);

    /// <summary>The same as light, for effects.</summary>
    public const uint NeutralLight = 0xffe7a0, BlueLight = 0x4cc3ff, RedLight = 0xff6a3c;
}
