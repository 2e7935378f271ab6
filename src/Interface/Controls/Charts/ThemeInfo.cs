/*
 * Holds three fixed sets of chart colours and picks one by theme. Charts keep the set that For
 * returns and ask it for series colours by index.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Starts at 1, so an unset value is none of the names; For answers it with the plain set.
/// </summary>
public enum Theme { Default = 1, Light, Dark }

/// <summary>The colours of a chart. Series take theirs from the palette in turn.</summary>
public sealed record ThemeInfo(Color Background, Color Text, Color SubText, Color TooltipGround, Color TooltipText, Color[] Palette)
{
    private static readonly ThemeInfo _dark = new(Of(0x222222, 0), Of(0xEEEEEE), Of(0xEEEEEE), Of(0x515151, 0xB5 / 255f), Color.White,
    [
        Of(0xDD6B66), Of(0x759AA0), Of(0xE69D87), Of(0x8DC1A9), Of(0xEA7E53), Of(0xEEDD78), Of(0x73A373), Of(0x73B9BC), Of(0x7289AB),
        Of(0x91CA8C), Of(0xF49F42),
    ]);

    /// <summary>The colours of the game's interface.</summary>
    private static readonly ThemeInfo _plain = new(Of(0x101838, 0), Color.White, Of(0xC3CEF5), Of(0x0D1433, 0.9f), Color.White,
        [Of(0x45B0FF), Of(0xFF5A4A), Of(0xFFC24A), Of(0x6FE58A), Of(0xB58CFF), Of(0x7CE2FF), Of(0xFF60AF)]);

    /// <summary>For charts on a bright ground.</summary>
    private static readonly ThemeInfo _light = new(Of(0xFFFFFF, 0), Of(0x514D4D), Of(0x8D9BD0), Of(0x2C3D80, 0.9f), Color.White,
        [Of(0x2549B4), Of(0xB3372B), Of(0xC4620F), Of(0x257A3C), Of(0x5C2F92), Of(0x24479C), Of(0x96256A)]);

    /// <summary>
    /// The sets are shared by all charts of a theme, so writing into a Palette would recolour every
    /// one of them.
    /// </summary>
    public static ThemeInfo For(Theme theme) => theme switch
    {
        Theme.Dark => _dark,
        Theme.Light => _light,
        _ => _plain,
    };

    /// <summary>
    /// Starts again after the last colour: the dark palette has 11, so index 11 gives the first.
    /// The index must not be negative.
    /// </summary>
    public Color GetColor(int index) => Palette[index % Palette.Length];

    private static Color Of(uint rgb, float alpha = 1) => Color.FromRgb(rgb, alpha);
}
