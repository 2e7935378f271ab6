/*
 * Builds the pictures around a battle: side cards, the seam between them, podium blocks, honour
 * medals and two laurels. All collects them, and small tables of names and colours feed the
 * templates Card, Stand, Honours and Laurel. Colours held as plain numbers become Color values
 * only when a part is painted, while the shared tones come from the brush by name. The laurel is
 * the involved one: Laurel moves the origin to the centre of an ellipse, and Leaf then places
 * itself on that ellipse by angle, relying on the canvas Laurel has set up.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What stands around a battle: the cards of its loading screen, the podium and the honours of its result.</summary>
internal static class MatchParts
{
    private const string Result = "Img/Dynamic_BattleOver/";

    private const int Leaves = 8;

    /// <summary>Where a branch begins and ends on its ellipse, in degrees from the right over the foot.</summary>
    private const float FirstLeaf = 104, LastLeaf = 214;

    /// <summary>
    /// The half width and half height of the ellipse that the stems follow and the leaves sit on;
    /// both must use the same values, or the leaves leave their stem.
    /// </summary>
    private static readonly SKPoint _branch = new(240, 98);

    private static readonly (string Side, uint Light, uint Dark)[] _sides = [("own", 0x4A86F0, 0x16265C), ("other", 0xC03A48, 0x3A1428)];

    /// <summary>One medal each, told apart by colour and sign.</summary>
    private static readonly (string Name, string Sign, uint Color)[] _honours =
    [
        ("first", "dagger", 0xFF5A5A), ("double", "swords", 0xFF9A4A), ("triple", "skull", 0xC58BFF), ("godlike", "crown", 0xFFD24A),
        ("gold", "star", 0xFFC23E), ("towers", "tower", 0x6FA8FF), ("damage", "bolt", 0xFFE066), ("taken", "shield", 0x7FE0C0),
        ("kills", "flame", 0xFF7A3C),
    ];

    public static IEnumerable<SkinPart> All(Signs signs) =>
        [.. _sides.Select(side => Card(side.Side, side.Light, side.Dark)), Seam, .. Stands, .. Honours(signs), .. Laurels];

    /// <summary>Where both sides meet; it leans over by its whole width.</summary>
    private static SkinPart Seam => new("Skin/seam", 192, 540, 0, (brush, area) =>
    {
        // A stripe 12 wide from the upper right corner to the lower left. The bare zeros stand for
        // the area's left and top, which holds only while the part has no margin.
        string line = FormattableString.Invariant($"M{area.Right - 12} 0 H{area.Right} L12 {area.Bottom} H0 Z");
        brush.Path(line, brush["gold-light"], Color.FromRgb(0xE8C070));
    });

    private static IEnumerable<SkinPart> Stands =>
        [.. _sides.Select(side => Stand(side.Side, side.Light, side.Dark)), Stand("best", 0xF2B84B, 0x5A3A1C)];

    private static IEnumerable<SkinPart> Laurels =>
        [Laurel("clearing_victory", 0x7A3A08, 0xF2A93A, 0xFFE07A), Laurel("clearing_defeat", 0x1E2748, 0x7C8AB8, 0xB4C0E6)];

    /// <summary>
    /// The insets of 60 and 90 leave only 10 of the 160 rows to stretch, and the side insets of 24
    /// cover the corner radius of 22.
    /// </summary>
    private static SkinPart Card(string side, uint light, uint dark) => new($"Skin/match-card-{side}", 64, 160, 20, new Insets(24, 60, 24, 90), (brush, area) =>
    {
        brush.Shadow(area, 22, 0.5f, 8, 8);
        brush.Box(area, 22, Color.FromRgb(light), Color.Lerp(Color.FromRgb(dark), brush["ink"], 0.5f));
        brush.Rim(area, 22, 2, Color.FromRgb(light).Lighter(0.4f).WithAlpha(0.6f));
    });

    /// <summary>A block seen a little from above. What is on its face fades towards the foot of the screen.</summary>
    private static SkinPart Stand(string name, uint light, uint dark) => new($"Skin/stand-{name}", 200, 330, 0, new Insets(30, 40, 30, 40), (brush, area) =>
    {
        Color top = Color.FromRgb(light), foot = Color.FromRgb(dark);
        // The numbers here are picture coordinates for a 200 by 330 part without margin. The upper
        // face ends at 34 and the bright edge at 38, both within the top inset of 40, and the
        // slant of 22 within the side insets of 30, so stretching leaves them alone.
        brush.Path($"M0 34 L22 0 H178 L200 34 Z", top.Lighter(0.4f), top.Lighter(0.2f));
        brush.Box(area with { Top = 34 }, 0, Color.Lerp(top, foot, 0.3f), foot.WithAlpha(0.2f));
        brush.Box(new SKRect(0, 34, 200, 38), 0, top.Lighter(0.6f));
        brush.Canvas.Save();
        // Flattening about the middle of the upper face turns the round glow into a shadow on the
        // ground: a radius of 74 becomes about 15 in height and stays inside the face.
        brush.Canvas.Scale(1, 0.2f, 100, 18);
        brush.Glow(new SKPoint(100, 18), 74, Color.FromRgb(0x05070F, 0.65f));
        brush.Canvas.Restore();
    });

    private static IEnumerable<SkinPart> Honours(Signs signs) => _honours.Select(honour => new SkinPart($"Skin/honour-{honour.Name}", 64, 64, 0, (brush, area) =>
    {
        SKPoint middle = new(area.MidX, area.MidY);
        Color color = Color.FromRgb(honour.Color);
        brush.Disc(middle, 32, brush["ink"].WithAlpha(0.7f));
        brush.Disc(middle, 29.5f, Color.Lerp(color, brush["panel"], 0.45f), Color.Lerp(color, brush["ink"], 0.75f));
        // Inflate changes the rectangle itself, here from 64 to 60 wide, which fits the rim's
        // radius of 30.
        area.Inflate(-2, -2);
        brush.Rim(area, 30, 3.4f, color.Lighter(0.3f));
        signs.Draw(brush, honour.Sign, middle, 38, color);
    }));

    /// <summary>Two branches that meet below the word and rise on both sides of it.</summary>
    private static SkinPart Laurel(string name, uint line, uint leaf, uint light) => new(Result + name, 560, 236, 0, (brush, area) =>
    {
        foreach (int side in (int[])[1, -1])
        {
            brush.Canvas.Save();
            brush.Canvas.Translate(area.MidX, 102);
            // The angles describe the left branch; a scale of -1 mirrors it to the right. This
            // works because the origin was first moved to the middle of the picture.
            brush.Canvas.Scale(side, 1);
            using SKPaint stem = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 6, StrokeCap = SKStrokeCap.Round, Color = Color.FromRgb(line).Sk() };
            // Angles grow clockwise from the right, so 90 is the foot. The stem starts there, 14
            // degrees before the first leaf, and sweeps 124 degrees to the tip at 214.
            brush.Canvas.DrawArc(new SKRect(-_branch.X, -_branch.Y, _branch.X, _branch.Y), FirstLeaf - 14, LastLeaf - FirstLeaf + 14, false, stem);
            for (int i = 0; i < Leaves; i++)
            {
                float way = i / (Leaves - 1f);
                // Each place carries two leaves that lean 42 degrees outwards and inwards, and the
                // tip has a single straight one: 7 pairs and 1 make 15 on a branch.
                foreach (float lean in i == Leaves - 1 ? [0] : (float[])[-42, 42]) Leaf(brush, way, lean, line, leaf, light);
            }
            brush.Canvas.Restore();
        }
        // A knot of ribbon holds them together.
        brush.Canvas.Save();
        // The knot lies where both stems start, at 102 + 98 = 200. Its tails hang 36 lower and so
        // end exactly at the picture's height of 236.
        brush.Canvas.Translate(area.MidX, 102 + _branch.Y);
        brush.Path("M0 0 L-30 -15 V15 Z M0 0 L30 -15 V15 Z M-2 4 L-20 32 L-8 29 L-2 36 L6 8 Z M2 4 L20 32 L8 29 L2 36 L-6 8 Z", Color.FromRgb(line));
        brush.Path("M-3 0 L-26 -10 V10 Z M3 0 L26 -10 V10 Z", Color.FromRgb(light), Color.FromRgb(leaf));
        brush.Disc(SKPoint.Empty, 10, Color.FromRgb(line));
        brush.Disc(SKPoint.Empty, 7, Color.FromRgb(light));
        brush.Canvas.Restore();
    });

    /// <param name="way">From 0, where the branches meet, to 1 at the tip.</param>
    private static void Leaf(Brush brush, float way, float lean, uint line, uint leaf, uint light)
    {
        (float sin, float cos) = MathF.SinCos((FirstLeaf + (LastLeaf - FirstLeaf) * way) * Angles.ToRadians);
        brush.Canvas.Save();
        brush.Canvas.Translate(_branch.X * cos, _branch.Y * sin);
        // The leaf is drawn pointing up, so it is turned to the ellipse's direction of travel at
        // this angle, plus its lean. At the first leaf, 104 degrees, that direction is about -84,
        // nearly flat to the left.
        brush.Canvas.RotateDegrees(MathF.Atan2(-_branch.X * sin, -_branch.Y * cos) * Angles.ToDegrees + lean);
        // Leaves shrink from 0.86 at the foot to 0.72 at the tip. Scaling comes after moving and
        // turning, so the base stays on the stem.
        brush.Canvas.Scale(0.86f - 0.14f * way);
        // Three layers from back to front: a larger shape that shows as an outline, the leaf, and
        // its lighter half.
        brush.Path("M0 5 C-20 -10 -18 -34 0 -52 C18 -34 20 -10 0 5 Z", Color.FromRgb(line));
        brush.Path("M0 0 C-15 -12 -13 -32 0 -46 C13 -32 15 -12 0 0 Z", Color.FromRgb(leaf));
        brush.Path("M0 0 C-15 -12 -13 -32 0 -46 Z", Color.FromRgb(light));
        brush.Canvas.Restore();
    }
}
