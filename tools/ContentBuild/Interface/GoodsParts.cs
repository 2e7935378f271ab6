/*
 * Builds the skin pictures that surround goods: round marks, graded cards, a dark foot, a disc
 * with a drop on it and a red ribbon. All lists them as SkinPart values, each with a name, a size
 * and a callback that paints when it is given a brush and an area. Mark and Card are templates for
 * pictures that differ only in name, sign or colour.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What store and bag show around an item: the cards of the goods by their grade, the marks of fragments and trials.</summary>
internal static class GoodsParts
{
    private const string Common = "Img/Dynamic_Common/";
    private const string Store = "Img/Dynamic_Store/";

    public static IEnumerable<SkinPart> All(Signs signs) =>
    [
        Mark("fragment", signs, "piece", "grade-3"),
        Mark("label_5", signs, "clock", "grade-5"),
        .. Enumerable.Range(1, 7).Select(Card),
        // A picture above fades into the dark before it ends.
        new SkinPart("Skin/card-foot", 48, 420, 0, new Insets(20, 210, 20, 20), (brush, area) => brush.Inside(area, 18, () =>
        {
            Color dark = brush["well"].WithAlpha(0.97f);
            // The fade ends at 190, above the top inset of 210, so stretching the part lengthens
            // only the even dark below and leaves the fade at its height.
            brush.Box(area with { Bottom = area.Top + 190 }, 0, dark.WithAlpha(0), dark);
            brush.Box(area with { Top = area.Top + 190 }, 0, dark);
        })),
        new SkinPart($"{Store}Lumenfall", 92, 92, 4, (brush, area) =>
        {
            SKPoint middle = new(area.MidX, area.MidY);
            brush.Disc(middle, 46, brush["gold-dark"]);
            brush.Disc(middle, 42, brush["gold-light"], brush["gold"]);
            brush.Disc(middle, 33, Color.FromRgb(0x7A4FD0), Color.FromRgb(0x4A2A90));
            signs.Draw(brush, "drop", middle, 44, brush["gem"]);
        }),
        new SkinPart("Skin/discount", 98, 40, 2, (brush, _) =>
        {
            // Both paths use picture coordinates: the margin of 2 puts the 98 by 40 area at 2 to
            // 100 and 2 to 42, so a new size or margin needs new path numbers.
            brush.Path("M2 2 H86 L100 22 L86 42 H2 Z", Color.FromRgb(0xC02430));
            brush.Path("M2 2 H82 L96 22 L82 42 H2 Z", Color.FromRgb(0xFF6A5A), Color.FromRgb(0xE8303A));
        }),
    ];

    private static SkinPart Mark(string name, Signs signs, string sign, string color) => new(Common + name, 44, 44, 2, (brush, area) =>
    {
        SKPoint middle = new(area.MidX, area.MidY);
        brush.Disc(middle, 22, brush["ink"].WithAlpha(0.9f));
        brush.Disc(middle, 19.5f, Color.Lerp(brush[color], brush["ink"], 0.35f), Color.Lerp(brush[color], brush["ink"], 0.65f));
        signs.Draw(brush, sign, middle, 28, brush[color].Lighter(0.25f));
    });

    /// <summary>Bright above, where the goods lie, with a dark foot for the price; only the part between them stretches.</summary>
    private static SkinPart Card(int grade)
    {
        const int foot = 108;
        // The foot of 108 lies inside the bottom inset of 112, and the rim light, 110 high, inside
        // the top inset of 120; of 320 rows, 88 are left to stretch.
        return new SkinPart($"{Store}goods_{grade}", 80, 320, 14, new Insets(26, 120, 26, foot + 4), (brush, area) =>
        {
            Color bright = brush[$"grade-{grade}"], deep = brush[$"grade-{grade}-ground"];
            brush.Shadow(area, 20, 0.42f, 6, 6);
            brush.Box(area, 20, Color.Lerp(deep, bright, 0.24f), Color.Lerp(deep, brush["well"], 0.45f));
            // The foot's own box is square, so Inside has to cut it to the rounded corners of the
            // card.
            brush.Inside(area, 20, () => brush.Box(area with { Top = area.Bottom - foot }, 0, brush["ink"].WithAlpha(0.5f)));
            brush.Rim(area with { Bottom = area.Top + 110 }, 20, 2, Color.White.WithAlpha(0.28f), Color.White.WithAlpha(0));
        });
    }
}
