/*
 * Paints the wooden parts of the interface: a cabinet and its compartments, a notice board, a
 * sheet and a pin. Cabinet and board share Frame and differ in the width of their boards and the
 * colour within; the others paint themselves. Borders are given by hand and must hold whatever may
 * not stretch, such as corners, boards and the sheet's folded ear.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What the traveller's wagon and the village's notice board are made of.</summary>
internal static class WoodParts
{
    private static readonly Color _light = Color.FromRgb(0xC08A52), _wood = Color.FromRgb(0x8E5C34), _dark = Color.FromRgb(0x4A2C1C), _black = Color.FromRgb(0x1C0F12);

    public static IEnumerable<SkinPart> All => [Cabinet, Compartment, NoticeBoard, Sheet, Pin];

    /// <summary>
    /// Boards of 14 and a dark joint of 3 make 17, which the border of 30 holds together with the
    /// round corners.
    /// </summary>
    private static SkinPart Cabinet => new("Skin/cabinet", 96, 96, 12, new Insets(30, 30, 30, 30), (brush, area) => Frame(brush, area, 14, Color.FromRgb(0x6E4529), Color.FromRgb(0x54321F)));

    /// <summary>Empty: its wood lies in the shade of the board above, and a lip keeps things from falling out.</summary>
    private static SkinPart Compartment => new("Skin/compartment", 64, 64, 0, new Insets(22, 22, 22, 22), (brush, area) =>
    {
        // The outer box stays in sight as an edge of 3, dark above and light below, which makes
        // the compartment look sunk.
        brush.Box(area, 14, _dark, _light);
        area.Inflate(-3, -3);
        brush.Box(area, 12, Color.FromRgb(0x452A1B), Color.FromRgb(0x644028));
    });

    /// <summary>Cork between boards.</summary>
    private static SkinPart NoticeBoard => new("Skin/notice-board", 120, 120, 12, new Insets(40, 40, 40, 40), (brush, area) => Frame(brush, area, 20, Color.FromRgb(0x8A5A38), Color.FromRgb(0x6C422A)));

    /// <summary>White, so that each sheet has the colour of its state.</summary>
    private static SkinPart Sheet => new("Skin/sheet", 72, 72, 10, new Insets(20, 20, 36, 36), (brush, area) =>
    {
        // The border keeps 36 at the right and below, more than the ear's 26, so the fold keeps
        // its shape on a sheet of any size.
        const int ear = 26;
        brush.Shadow(area, 4, 0.5f, 5, 5);
        // Invariant formatting keeps the decimal point in the path; a culture with a decimal comma
        // would spoil the numbers.
        brush.Path(FormattableString.Invariant($"M{area.Left} {area.Top} H{area.Right} V{area.Bottom - ear} L{area.Right - ear} {area.Bottom} H{area.Left} Z"), Color.White, Color.FromRgb(0xEEE6D8));
        // The flap shares the slanted cut with the sheet, and its tip lies inside, 3 short of a
        // square fold.
        brush.Path(FormattableString.Invariant($"M{area.Right} {area.Bottom - ear} H{area.Right - ear + 3} L{area.Right - ear} {area.Bottom} Z"), Color.FromRgb(0xD2C4AC), Color.FromRgb(0xB8A688));
    });

    private static SkinPart Pin => new("Skin/pin", 40, 40, 8, (brush, area) =>
    {
        brush.Shadow(area, 20, 0.5f, 6, 4);
        brush.Disc(new SKPoint(area.MidX, area.MidY), 18, Color.FromRgb(0xF0685A), Color.FromRgb(0xB02C38));
        // The gleam lies up and to the left, wholly within the red disc of 18.
        brush.Disc(new SKPoint(area.MidX - 5, area.MidY - 6), 6, Color.White.WithAlpha(0.75f));
    });

    /// <summary>
    /// The area shrinks step by step, and each box leaves an edge of the one before in sight. For
    /// the notice board, 120 wide with boards of 20, the joint's box is 80 wide and the ground 74.
    /// </summary>
    private static void Frame(Brush brush, SKRect area, float wide, Color top, Color bottom)
    {
        brush.Shadow(area, 12, 0.55f, 6, 6);
        brush.Box(area, 12, _light, _wood);
        brush.Rim(area, 12, 2, _dark.WithAlpha(0.8f));
        area.Inflate(-wide, -wide);
        brush.Box(area, 6, _black, _dark);
        area.Inflate(-3, -3);
        brush.Box(area, 4, top, bottom);
    }
}
