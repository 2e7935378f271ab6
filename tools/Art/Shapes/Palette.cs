/*
 * Holds shared colours as 0xRRGGBB numbers, which Rgb splits into shares of red, green and blue
 * for tinting and mixing.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The stuffs that many models share.</summary>
public static class Palette
{
    public const uint
        Steel = 0xc9d2e0, DarkSteel = 0x6d7890, Gold = 0xf4c04a, Bronze = 0xc08a48, Wood = 0x8a5b36, DarkWood = 0x5b3a26,
        Leather = 0x7a4c2e, Ivory = 0xf5ead0, Ink = 0x231b2e, White = 0xfbf7ee, Straw = 0xe8c45c,
        Stone = 0xa7aebb, DarkStone = 0x7b8394, Moss = 0x6fae4a, Spring = 0x58f0a4, Lava = 0xff6418;

    /// <summary>Right and left.</summary>
    public static readonly int[] Both = [1, -1];

    /// <summary>
    /// Gold, 0xf4c04a, gives 244, 192 and 74 over 255: about 0.96, 0.75 and 0.29.
    /// </summary>
    public static Vector3 Rgb(uint color) => new((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f);
}
