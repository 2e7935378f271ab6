/*
 * Builds two parts from each material, a framed panel and a title band, and adds a facet and a gem
 * that dialogs share whatever their material. A panel is painted from the outside in: shadow,
 * boards, grain, metal corners and at last the ground, which covers what reaches too far inward.
 * The area handed to a panel is its ground; the frame lies outside it, in the margin. Changing a
 * size here therefore means checking that the margin still holds frame and shadow.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// What dialogs are made of: a frame that lies around the panel, its ground, and the band of its title. Most are of wood and
/// cloth; some have the material of the place that they belong to.
/// </summary>
internal static class DialogParts
{
    /// <summary>
    /// The panel is 130 by 190, so borders of 62 on all sides leave a middle of 6 by 66. The outer
    /// edge of the frame has a corner of 20 + 18 = 38, which keeps it parallel to the ground's.
    /// </summary>
    private const int Corner = 20, Frame = 18, Fitting = 62;

    /// <param name="Wood">Of the frame, from its light edge to its dark one.</param>
    /// <param name="Metal">Of the corners.</param>
    /// <param name="Ground">From above to below.</param>
    /// <param name="Band">The same.</param>
    private sealed record Material(string Name, (uint Light, uint Plain, uint Dark) Wood, (uint Light, uint Dark) Metal, (uint Top, uint Bottom) Ground, (uint Top, uint Bottom) Band);

    private static readonly (uint, uint) _gold = (0xFFE9A8, 0xB87420), _steel = (0xDCE6FA, 0x66749C);

    private static readonly Material[] _materials =
    [
        new("dialog", (0xD09A5E, 0x9A6438, 0x4A2C1C), _gold, (0x31479C, 0x1C2860), (0x5878E4, 0x3450B4)),
        new("dialog-wood", (0xB4783E, 0x84522C, 0x3A2014), _gold, (0x6A4228, 0x432818), (0xC0503C, 0x8C3028)),
        new("dialog-hall", (0xFFE6A0, 0xE0A23C, 0x7A4512), _gold, (0x5A3A9C, 0x2E1E62), (0x9A5CE0, 0x6A3AB0)),
        new("dialog-steel", (0xA4B4D8, 0x687AA4, 0x2A3454), _steel, (0x2A5468, 0x18303F), (0xF0A040, 0xB8641C)),
        new("dialog-paper", (0xD09A5E, 0x9A6438, 0x4A2C1C), _gold, (0xFFF6E0, 0xF0DDB4), (0xC84A4A, 0x962C34)),
    ];

    /// <summary>
    /// A material's name becomes the resource name: "dialog-wood" gives "Skin/dialog-wood" and
    /// "Skin/dialog-wood-head". A new material must not be called "dialog-facet" or "dialog-gem".
    /// </summary>
    public static IEnumerable<SkinPart> All =>
    [
        .. _materials.Select(Panel), .. _materials.Select(Head),
        new SkinPart("Skin/dialog-facet", 600, 89, 0, (brush, _) => brush.Path("M120 0 H470 L600 89 H0 Z", Color.White.WithAlpha(0.16f), Color.White.WithAlpha(0.05f))),
        new SkinPart("Skin/dialog-gem", 188, 60, 0, Gem),
    ];

    private static SkinPart Panel(Material made) => new($"Skin/{made.Name}", 130, 190, 44, new Insets(Fitting, Fitting, Fitting, Fitting), (brush, area) =>
    {
        SKRect outside = SKRect.Inflate(area, Frame, Frame);
        brush.Shadow(outside, Corner + Frame, 0.6f, 10, 9);
        brush.Box(outside, Corner + Frame, Color.FromRgb(made.Wood.Light), Color.FromRgb(made.Wood.Plain));
        // Grain along all four boards.
        Color grain = Color.FromRgb(made.Wood.Dark);
        // Each line lies "at" pixels inside the frame's edge, and its corner is smaller by as
        // much: 38, 32 and 27. The first is the strong outline, the others are faint grain; all
        // stay within the 18 pixels of the board.
        foreach ((int at, float strength) in new[] { (0, 1f), (6, 0.3f), (11, 0.22f) })
            brush.Rim(SKRect.Inflate(outside, -at, -at), Corner + Frame - at, at == 0 ? 2.5f : 1.6f, grain.WithAlpha(strength));
        // The metal has to come before the ground. Each piece is a square that reaches 30 pixels
        // into the panel, and the ground painted over it leaves an angle on the two boards.
        foreach (bool isLeft in new[] { true, false })
            foreach (bool isTop in new[] { true, false }) Fit(brush, outside, isLeft, isTop, made.Metal);
        // Three pixels larger than the ground, so a dark seam remains between it and the frame.
        brush.Box(SKRect.Inflate(area, 3, 3), Corner + 3, grain);
        brush.Box(area, Corner, Color.FromRgb(made.Ground.Top), Color.FromRgb(made.Ground.Bottom));
        brush.Rim(area, Corner, 2, Color.White.WithAlpha(0.28f), Color.White.WithAlpha(0.06f));
    });

    /// <summary>Metal holds two boards together, with a rivet on each.</summary>
    private static void Fit(Brush brush, SKRect outside, bool isLeft, bool isTop, (uint Light, uint Dark) metal)
    {
        const float reach = 50, rivet = 4.5f, along = 36;
        // The square sticks out 2 pixels beyond the frame on its two outer sides: 50 pixels from
        // the left edge - 2, or up to the right edge + 2.
        SKRect corner = SKRect.Create(isLeft ? outside.Left - 2 : outside.Right - reach + 2, isTop ? outside.Top - 2 : outside.Bottom - reach + 2, reach, reach);
        Color light = Color.FromRgb(metal.Light), dark = Color.FromRgb(metal.Dark);
        brush.Inside(corner, 5, () =>
        {
            SKRect plate = SKRect.Inflate(outside, 2, 2);
            // The dark shape is 2 pixels larger than the frame and is cut to the square. The
            // bright metal is then cut to the frame's own outline and set in by 2, so a dark edge
            // shows all around, following the round corner.
            brush.Box(plate, Corner + Frame + 2, dark.Darker(0.45f));
            plate.Inflate(-2, -2);
            brush.Inside(plate, Corner + Frame, () => brush.Box(SKRect.Inflate(corner, -2, -2), 4, light, dark));
        });
        float x = isLeft ? outside.Left : outside.Right, y = isTop ? outside.Top : outside.Bottom, inX = isLeft ? 1 : -1, inY = isTop ? 1 : -1;
        // Both rivets sit in the middle of a board, 9 pixels from the outer edge, and 36 along it.
        // At the top left that is 36, 9 and 9, 36 from the frame's corner; inX and inY turn the
        // direction for the other corners.
        foreach (SKPoint at in new[] { new SKPoint(x + inX * along, y + inY * Frame / 2f), new SKPoint(x + inX * Frame / 2f, y + inY * along) })
        {
            brush.Disc(at, rivet, dark.Darker(0.3f));
            // A smaller disc moved up and to the left leaves the dark one visible at the lower
            // right, as if lit from above.
            brush.Disc(new SKPoint(at.X - 0.6f, at.Y - 0.8f), rivet - 1.4f, Color.White, light);
        }
    }

    private static SkinPart Head(Material made) => new($"Skin/{made.Name}-head", 72, 92, 0, new Insets(24, 44, 24, 20), (brush, area) => brush.Inside(area, 0, () =>
    {
        // The band is made 24 pixels taller than the clip, which keeps its own copy of the area.
        // The lower corners of 18 and the lower line are cut off, so it is round at the top and
        // straight at the bottom. The gradient is cut too: at the visible end it has run 92 of 116
        // pixels.
        area.Bottom += 24;
        brush.Box(area, Corner - 2, Color.FromRgb(made.Band.Top), Color.FromRgb(made.Band.Bottom));
        brush.Rim(area, Corner - 2, 2, Color.White.WithAlpha(0.4f), Color.White.WithAlpha(0));
    }));

    /// <summary>A cut emerald in a mount of gold that runs out to both sides.</summary>
    private static void Gem(Brush brush, SKRect area)
    {
        (string Path, uint Top, uint Bottom)[] pieces =
        [
            ("M0 45 L58 31 L70 12 H118 L130 31 L188 45 L130 49 L94 60 L58 49 Z", 0x6E3206, 0x5A2A08),
            ("M10 44 L61 34 L73 16 H115 L127 34 L178 44 L128 45 L94 56 L60 45 Z", 0xFFF0B8, 0xD08A2E),
            ("M94 52 L66 28 L77 9 H111 L122 28 Z", 0x0B4A38, 0x0B4A38),
            ("M94 48 L70 28 L79 12 H109 L118 28 Z", 0x5FE3AE, 0x1E9C6C),
            ("M79 12 H94 L86 28 H70 Z", 0xC4FFE2, 0x8DF0C4),
            ("M109 12 L118 28 H102 L94 12 Z", 0x62DDAA, 0x3CC18C),
            ("M86 28 H102 L94 48 Z", 0x8DF0C4, 0x35BD88),
            ("M70 28 H86 L94 48 Z", 0x49CF9B, 0x23A173),
        ];
        // The list runs from back to front: the mount's dark outline, its gold, the stone's dark
        // outline, the stone, and then its facets. Another order would hide the smaller pieces.
        foreach ((string path, uint top, uint bottom) in pieces) brush.Path(path, Color.FromRgb(top), Color.FromRgb(bottom));
    }
}
