/*
 * Holds a colour as four floats and converts it from and to hex text and packed integers. Parsing
 * goes through FromRgb, and both integer forms go through Byte, which clamps and rounds.
 * Multiplying and blending do not clamp, so parts may leave 0 to 1 until they are packed.
 */
using System.Globalization;

namespace Valley.Engine;

/// <summary>Four parts from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color FromRgb(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>"rrggbb" or "rrggbbaa", with or without "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        text = text.TrimStart('#');
        color = White;
        if (text.Length is not (6 or 8)) return false;
        if (!uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value)) return false;
        // Eight digits carry alpha in the lowest byte: "ff800080" gives the rgb value ff8000 and
        // alpha 128/255, about 0.5.
        color = text.Length == 6 ? FromRgb(value) : FromRgb(value >> 8, (value & 255) / 255f);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Red in the lowest byte, as graphics cards read it.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>0xrrggbb, as <see cref="FromRgb"/> takes it.</summary>
    public uint ToRgb() => Byte(R) << 16 | Byte(G) << 8 | Byte(B);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// A t outside 0 to 1 extrapolates.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>
    /// Adding 0.5 before the cast rounds instead of truncating: 0.5 becomes 127.5 + 0.5 = 128.
    /// </summary>
    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
