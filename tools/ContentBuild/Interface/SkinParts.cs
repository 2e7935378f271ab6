/*
 * Lists the common grounds of the interface as SkinPart records, and paints them when their
 * callbacks are run with a brush. All joins the groups, and each group builds its parts through
 * Sliced, which sets a nine-slice border, or Single, which sets none. Colours are fetched from the
 * brush by name, so a name used here must be in its palette. The helpers at the end paint what
 * several parts share or what takes more than a few steps.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Panels, buttons, rims and all other grounds of the interface, each drawn once and stretched by the game.</summary>
internal static partial class SkinParts
{
    private const string Folder = "Skin/";

    private const string CodeFolder = "Img/Dynamic_Common/";

    /// <summary>
    /// The first name picks the colours of the button, the second is the name under which code asks
    /// for the same picture. Red has no second name and is added by itself in All.
    /// </summary>
    private static readonly (string Color, string CodeName)[] _buttonColors =
    [
        ("yellow", "general_ui_button01new"), ("green", "general_ui_button03new"), ("blue", "general_ui_button04new"), ("grey", "general_ui_button05new"),
    ];

    /// <summary>
    /// The parts are built anew on each enumeration. Grade 3, for example, is the part
    /// "Skin/cell-3" with the code name "Img/Dynamic_Common/change_itemcase_03".
    /// </summary>
    public static IEnumerable<SkinPart> All =>
    [
        .. _buttonColors.Select(button => Button(button.Color) with { CodeName = CodeFolder + button.CodeName }),
        Button("red"),
        .. Enumerable.Range(1, 7).Select(grade => Cell(grade) with { CodeName = $"{CodeFolder}change_itemcase_0{grade}" }),
        .. Grounds, .. Bars, .. Rounds, .. Marks, .. Battle,
    ];

    private static IEnumerable<SkinPart> Grounds =>
    [
        Sliced("panel", 72, 130, 24, corner: 24, (brush, area) =>
        {
            brush.Shadow(area, 24, 0.42f, 8, 8);
            brush.Box(area, 24, brush["panel-top"].WithAlpha(0.93f), brush["panel"].WithAlpha(0.93f));
            // The light runs out after 90, within the 94 that the border keeps at the top, so it
            // isn't drawn out when the panel grows. Of the height of 130, 10 are left to stretch.
            TopLight(brush, area, 24);
        }, new Insets(26, 94, 26, 26)),
        Sliced("row", 48, 48, 0, 16, (brush, area) =>
        {
            brush.Box(area, 16, brush["panel-top"].WithAlpha(0.9f));
            // The rim is laid on the upper 22 alone and fades to nothing, so its lower edge
            // doesn't show across the row.
            brush.Rim(area with { Bottom = area.Top + 22 }, 16, 2, Color.White.WithAlpha(0.1f), Color.White.WithAlpha(0));
        }),
        Sliced("row-unread", 48, 48, 0, 16, (brush, area) => brush.Box(area, 16, brush["raised"].WithAlpha(0.94f))),
        Sliced("row-chosen", 48, 92, 0, 16, (brush, area) => brush.Box(area, 16, brush["chosen-top"], brush["chosen"])),
        Sliced("gold-rim", 60, 60, 0, 16, (brush, area) => brush.Rim(area, 16, 4, brush["gold-light"], brush["gold-dark"])),
        Sliced("card", 56, 96, 20, 16, (brush, area) =>
        {
            brush.Shadow(area, 16, 0.6f, 8, 6);
            brush.Box(area, 16, Color.FromRgb(0x18224F, 0.98f), Color.FromRgb(0x0F1738, 0.98f));
            brush.Rim(area, 16, 2, brush["steel"].WithAlpha(0.7f));
        }),
        Single("card-beak", 20, 36, 0, (brush, _) =>
        {
            // The steel triangle is covered by one set 4 further in, which leaves a line along the
            // two slopes. The side at x = 20 stays without a line, so the beak can join the card,
            // whose lower colour the inner triangle has.
            brush.Path("M20 0 L0 18 L20 36 Z", brush["steel"]);
            brush.Path("M20 4 L4 18 L20 32 Z", Color.FromRgb(0x0F1738));
        }),
        Sliced("field", 48, 84, 0, 16, (brush, area) =>
        {
            brush.Box(area, 16, brush["well"]);
            brush.Rim(area, 16, 2, brush["steel"].WithAlpha(0.5f));
        }),
        Sliced("field-active", 48, 84, 0, 16, (brush, area) =>
        {
            brush.Box(area, 16, brush["well"]);
            brush.Rim(area, 16, 3, brush["blue-light"]);
        }),
        Single("toast", 640, 84, 0, Toast),
        // The name of the chosen tab is brown and large: its ground stays light to the end.
        Single("tab", 268, 88, 6, (brush, area) =>
        {
            // The path counts the bleed in: y runs from 6 to 94, the 88 of the height, and x from
            // 0 to 274, the width of 268 and the bleed of 6. A change of size or bleed needs new
            // numbers here and in the light below.
            const string arrow = "M0 6 H254 L274 50 L254 94 H0 Z";
            brush.Shadow(arrow, 0.45f, 3, 3);
            brush.Path(arrow, brush["gold-light"], brush["gold"]);
            brush.Path("M0 6 H254 L259 17 H0 Z", Color.White.WithAlpha(0.45f));
            // A darker strip of gold, 10 wide, of which 6 lie in the bleed; it comes last to cover
            // the arrow's left end.
            brush.Box(new SKRect(area.Left - 6, area.Top, area.Left + 4, area.Bottom), 0, brush["gold"], brush["gold-dark"]);
        }),
        Sliced("tab-top", 48, 76, 0, 10, (brush, area) =>
        {
            brush.Box(area, 10, brush["chosen-top"].WithAlpha(0.9f), brush["chosen"].WithAlpha(0.9f));
            brush.Box(new SKRect(area.Left, area.Bottom - 5, area.Right, area.Bottom), 0, brush["gold"]);
        }),
        Single("head-shade", 8, 130, 0, (brush, area) => brush.Box(area, 0, Color.FromRgb(0x060A1C, 0.55f), Color.FromRgb(0x060A1C, 0))),
        Single("foot-shade", 8, 160, 0, (brush, area) => brush.Box(area, 0, Color.FromRgb(0x060A1C, 0), Color.FromRgb(0x060A1C, 0.62f))),
        // Below the tabs at the left edge, whatever place lies behind them.
        Single("side-shade", 320, 8, 0, (brush, area) => brush.Across(area, 0, Color.FromRgb(0x060A1C, 0.72f), Color.FromRgb(0x060A1C, 0))),
        Single("side-light", 320, 8, 0, (brush, area) => brush.Across(area, 0, Color.White, Color.White.WithAlpha(0))),
        // Below the words on a picture with round corners.
        Sliced("picture-foot", 48, 150, 0, 16, (brush, area) =>
            brush.Inside(area, 16, () => brush.Box(area, 0, Color.FromRgb(0x060A1C, 0), Color.FromRgb(0x060A1C, 0.9f))), new Insets(20, 110, 20, 20)),
        // In the colour of its ground it lets a long text end softly.
        Single("fade", 8, 64, 0, (brush, area) => brush.Box(area, 0, Color.White.WithAlpha(0), Color.White)),
    ];

    private static IEnumerable<SkinPart> Bars =>
    [
        Sliced("bar", 48, 24, 2, 12, (brush, area) =>
        {
            // The line around the bar is a copy grown by 2, just the bleed, with a corner of 14
            // instead of 12 so that it is equally thick in the bends.
            SKRect outside = area;
            outside.Inflate(2, 2);
            brush.Box(outside, 14, brush["ink"].WithAlpha(0.55f));
            brush.Box(area, 12, brush["well"]);
        }),
        // White, so that the game gives it the colour of what it counts.
        Sliced("bar-fill", 48, 24, 0, 12, (brush, area) =>
        {
            brush.Box(area, 12, Color.White, Color.FromRgb(0xC4C8D4));
            brush.Box(new SKRect(area.Left + 8, area.Top + 4, area.Right - 8, area.Top + 9), 2.5f, Color.White);
        }),
        Single("bar-quarters", 112, 13, 0, (brush, area) =>
        {
            // Three lines, each 2 wide, at the quarters: on a width of 112 they are centred on 28,
            // 56 and 84. The numbers start from 0, which fits because this part has no bleed.
            for (int i = 1; i < 4; i++) brush.Box(new SKRect(i * area.Width / 4 - 1, 0, i * area.Width / 4 + 1, area.Height), 0, brush["ink"].WithAlpha(0.6f));
        }),
        Sliced("pill", 56, 56, 0, 28, (brush, area) => brush.Box(area, 28, Color.White)),
        Sliced("pill-rim", 56, 56, 0, 28, (brush, area) => brush.Rim(area, 28, 3, Color.White)),
        Sliced("box", 32, 32, 0, 10, (brush, area) => brush.Box(area, 10, Color.White)),
        Sliced("frame", 24, 24, 0, 2, (brush, area) => brush.Rim(area, 0, 2, Color.White)),
        Single("white", 4, 4, 0, (brush, area) => brush.Box(area, 0, Color.White)),
    ];

    private static IEnumerable<SkinPart> Rounds =>
    [
        Single("round", 88, 88, 14, (brush, area) =>
        {
            brush.Shadow(area, 44, 0.4f, 5, 5);
            brush.Box(area, 44, brush["ink"].WithAlpha(0.5f));
            // After shrinking by 3 the area is 82 wide, so the corner must be 41 to stay a circle;
            // the ink left around it forms the edge.
            area.Inflate(-3, -3);
            brush.Box(area, 41, brush["raised"].Lighter(0.12f), brush["raised"]);
        }),
        Single("disc", 128, 128, 0, (brush, area) => brush.Box(area, 64, Color.White)),
        Single("ring", 128, 128, 0, (brush, area) => brush.Rim(area, 64, 6, Color.White)),
        Single("thin-ring", 192, 192, 0, (brush, area) => brush.Rim(area, 96, 4, Color.White)),
        Single("gold-ring", 128, 128, 0, (brush, area) => brush.Rim(area, 64, 8, brush["gold-light"], brush["gold-dark"])),
        Single("search-ring", 320, 320, 0, (brush, area) =>
        {
            brush.Rim(area, 160, 3, brush["gold"].WithAlpha(0.35f));
            // The dashes run inside the faint gold rim, so the area is shrunk between the two
            // steps.
            area.Inflate(-6, -6);
            brush.Dashes(area, 3, 8, 58, brush["title"]);
        }),
        Single("glow", 128, 128, 0, (brush, area) => brush.Glow(new SKPoint(area.MidX, area.MidY), 64, Color.White)),
        Single("knob", 40, 40, 8, (brush, area) =>
        {
            brush.Shadow(area, 20, 0.4f, 3, 3);
            brush.Box(area, 20, Color.White, Color.FromRgb(0xB9C9FF));
        }),
        Single("toggle-on", 104, 52, 0, (brush, area) => Toggle(brush, area, brush["green-light"], brush["green"])),
        Single("toggle-off", 104, 52, 0, (brush, area) => Toggle(brush, area, Color.FromRgb(0x4A5680), Color.FromRgb(0x333E66))),
    ];

    private static IEnumerable<SkinPart> Marks =>
    [
        Sliced("badge", 38, 38, 0, 19, (brush, area) =>
        {
            brush.Box(area, 19, Color.White);
            // White stays as an edge of 3, and the corner goes down with it from 19 to 16. The
            // border below keeps 18 at each side and nothing above or below: the badge grows
            // sideways, for longer numbers, from the two columns in the middle.
            area.Inflate(-3, -3);
            brush.Box(area, 16, Color.FromRgb(0xFF6A5A), Color.FromRgb(0xE8303A));
        }, new Insets(18, 0, 18, 0)),
        Single("dot", 24, 24, 0, (brush, area) =>
        {
            brush.Box(area, 12, Color.White);
            area.Inflate(-3, -3);
            brush.Box(area, 9, brush["danger"]);
        }),
        Sliced("tag", 32, 36, 0, 8, (brush, area) => brush.Box(area, 8, Color.White, Color.FromRgb(0xCCCCD4))),
        Single("plus", 40, 40, 2, (brush, area) =>
        {
            brush.Box(area, 20, brush["green-line"]);
            area.Inflate(-2, -2);
            brush.Box(area, 18, brush["green-light"], brush["green"]);
            // Two bars of 18 by 5.2 cross in the middle of the button.
            brush.Box(new SKRect(area.MidX - 9, area.MidY - 2.6f, area.MidX + 9, area.MidY + 2.6f), 1.5f, Color.White);
            brush.Box(new SKRect(area.MidX - 2.6f, area.MidY - 9, area.MidX + 2.6f, area.MidY + 9), 1.5f, Color.White);
        }),
        Single("section", 6, 30, 0, (brush, area) => brush.Box(area, 3, brush["gold-light"], brush["gold"])),
        Single("back-arrow", 134, 90, 0, (brush, _) =>
        {
            // The dark shape comes first and reaches 4 further to the right and below, so it looks
            // out from under the blue one as a shadow.
            brush.Path("M0 2 H112 L134 46 L112 90 H0 Z", brush["ink"].WithAlpha(0.45f));
            brush.Path("M0 0 H108 L130 43 L108 86 H0 Z", Color.FromRgb(0x4A64C8), Color.FromRgb(0x2B3F90));
        }),
    ];

    /// <summary>A keycap: line, lip below, face from light to base, gloss on its upper third.</summary>
    private static SkinPart Button(string color) => Sliced($"button-{color}", 72, 96, 14, 20, (brush, area) =>
    {
        const float lip = 8;
        brush.Shadow(area, 20, 0.45f, 5, 5);
        SKRect outside = area;
        outside.Inflate(2, 2);
        brush.Box(outside, 22, brush[$"{color}-line"]);
        // The lip starts 10 lower than the face, so that it doesn't look out behind the face's
        // upper corners; the face then covers all but its lowest 8.
        brush.Box(area with { Top = area.Top + 10 }, 20, brush[$"{color}-lip"]);
        SKRect face = area with { Bottom = area.Bottom - lip };
        brush.Box(face, 20, brush[$"{color}-light"], brush[color]);
        // The face is 88 high, so the gloss takes about 30 and ends near 35, within the 40 that
        // the border keeps at the top. It is never stretched with the middle.
        SKRect gloss = new(face.Left + 6, face.Top + 5, face.Right - 6, face.Top + 5 + face.Height * 0.34f);
        brush.Box(gloss, 14, Color.White.WithAlpha(0.3f), Color.White.WithAlpha(0.06f));
    }, new Insets(26, 40, 26, 30));

    /// <summary>
    /// Needs the colours "grade-N" and "grade-N-ground" for each grade that All asks for, 1 to 7.
    /// </summary>
    private static SkinPart Cell(int grade) => Sliced($"cell-{grade}", 120, 120, 8, 17, (brush, area) =>
    {
        Color rim = brush[$"grade-{grade}"], ground = brush[$"grade-{grade}-ground"];
        brush.Shadow(area, 17, 0.35f, 3, 3);
        brush.Box(area, 17, brush["ink"]);
        area.Inflate(-2, -2);
        brush.Box(area, 15, Color.Lerp(rim, ground, 0.25f), ground);
        // The glow's radius of 66 is more than the 58 from the middle to the edge, so it is cut to
        // the inner box. The rim follows, to lie over the glow's end.
        brush.Inside(area, 15, () => brush.Glow(new SKPoint(area.MidX, area.MidY - 6), 66, rim.Lighter(0.3f).WithAlpha(0.55f)));
        brush.Rim(area, 15, 3.4f, rim.WithAlpha(0.95f));
    });

    /// <summary>
    /// The rim is laid on a shortened area and fades to nothing at its lower end, so the cut at 90
    /// isn't seen. A panel's upper border must be at least that high.
    /// </summary>
    private static void TopLight(Brush brush, SKRect area, float corner) =>
        brush.Rim(area with { Bottom = area.Top + 90 }, corner, 2, Color.White.WithAlpha(0.2f), Color.White.WithAlpha(0));

    /// <summary>
    /// Made for a height of 52: the corner of 26 is half of it, and 23 is half of the 46 that
    /// remain after shrinking.
    /// </summary>
    private static void Toggle(Brush brush, SKRect area, Color top, Color bottom)
    {
        brush.Box(area, 26, brush["ink"].WithAlpha(0.6f));
        area.Inflate(-3, -3);
        brush.Box(area, 23, top, bottom);
    }

    /// <summary>A dark band between two hairlines of gold; both ends fade, and behind the words it is whole.</summary>
    private static void Toast(Brush brush, SKRect area)
    {
        // On a width of 640 each end fades over 192, and 256 in the middle are whole.
        float end = area.Width * 0.3f;
        // Lighter than the panels and fields that it passes over.
        Lay(area, brush["raised"].WithAlpha(0.97f));
        Lay(area with { Bottom = area.Top + 3 }, brush["gold"]);
        Lay(area with { Top = area.Bottom - 3 }, brush["gold"]);

        // Lays a band in three pieces that meet without overlap; an overlap would show, as the
        // colour may be translucent. The ends fade to the same colour without alpha, so only the
        // opacity changes.
        void Lay(SKRect band, Color color)
        {
            brush.Across(band with { Right = band.Left + end }, 0, color.WithAlpha(0), color);
            brush.Box(band with { Left = band.Left + end, Right = band.Right - end }, 0, color);
            brush.Across(band with { Left = band.Right - end }, 0, color, color.WithAlpha(0));
        }
    }

    /// <summary>
    /// Without a border of its own a part keeps its corner and 2 more, so that the bend isn't
    /// stretched. The bleed is not counted here; PictureBorder adds it.
    /// </summary>
    private static SkinPart Sliced(string name, int width, int height, int bleed, int corner, Action<Brush, SKRect> draw, Insets? border = null) =>
        new(Folder + name, width, height, bleed, border ?? Around(corner + 2, height), draw);

    private static SkinPart Single(string name, int width, int height, int bleed, Action<Brush, SKRect> draw) =>
        new(Folder + name, width, height, bleed, draw);

    /// <summary>
    /// Caps the upper and lower insets so that rows remain to be stretched. The bar, with a corner
    /// of 12 and a height of 24, asks for 14 and gets min(14, 11) = 11, which leaves two rows.
    /// </summary>
    private static Insets Around(int corner, int height)
    {
        int lying = Math.Min(corner, height / 2 - 1);
        return new Insets(corner, lying, corner, lying);
    }
}
