/*
 * Describes small pictures as SkinParts; nothing is painted until the draw action of a part is
 * called with a brush. All gathers the groups, and each goes through Part, which adds the folder
 * and makes the picture square. Shapes are laid over one another from back to front, so the order
 * of calls within an action is part of the picture. Named colours come from the brush's palette
 * and signs from the Signs that All is given.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The pictures that the battle's panels put on at run time: minimap icons, blueprint marks, the empty pocket.</summary>
internal static class BattleParts
{
    private const string Folder = "Img/Dynamic_MobaBattle/";

    private static readonly (string Number, string Color)[] _sides = [("01", "own"), ("02", "other")];

    public static IEnumerable<SkinPart> All(Signs signs) => [.. Buildings(signs), .. CapturePoint(signs), .. Heroes, .. Places(signs), .. Blueprints, Pocket(signs), EmptySlot(signs)];

    /// <summary>A sign on a dark ground, and the ring around it that shrinks with the building's life.</summary>
    private static IEnumerable<SkinPart> Buildings(Signs signs)
    {
        // Two sides and three buildings give twelve parts. The sign's name is the ring's with "_1"
        // at its end.
        foreach ((string number, string color) in _sides)
            foreach ((string name, int size, string sign) in new[] { ("map_base", 52, "crown"), ("map_tower", 38, "tower"), ("map_attack", 38, "target") })
            {
                yield return Part($"{name}_{number}_1", size, (brush, area) =>
                {
                    brush.Disc(Middle(area), size / 2f, brush["ink"].WithAlpha(0.75f));
                    // The sign's size follows the picture's: 52 * 0.54 is about 28 pixels for the
                    // base and 38 * 0.54 about 20.5 for a tower.
                    signs.Draw(brush, sign, Middle(area), size * 0.54f, brush[color]);
                });
                yield return Part($"{name}_{number}", size, (brush, area) =>
                {
                    // The area is a struct, so shrinking it changes this action's copy alone. For
                    // size 52 the ring's outer edge then has a radius of 24, and its inner edge
                    // one of 20.
                    area.Inflate(-2, -2);
                    brush.Rim(area, area.Width / 2, 4, brush[color].Lighter(0.2f), brush[color]);
                });
            }
    }

    private static IEnumerable<SkinPart> CapturePoint(Signs signs) =>
        new[] { ("03", "neutral"), ("04", "own"), ("05", "other") }.Select(it => Part($"map_organ_{it.Item1}", 40, (brush, area) =>
        {
            area.Inflate(-4, -4);
            // The radius of 16 leaves 4 of the picture's 40 pixels clear on every side.
            brush.Disc(Middle(area), 16, brush[it.Item2].Lighter(0.25f), brush[it.Item2]);
            signs.Draw(brush, "flag", Middle(area), 22, Color.White);
        }));

    /// <summary>A disc with a nose that points where the hero looks. One's own has a golden rim.</summary>
    private static IEnumerable<SkinPart> Heroes =>
        new[] { ("", "own", "title"), ("2", "own", "white"), ("4", "other", "white") }.Select(it => Part($"fighting_ui_gplayer{it.Item1}", 44, (brush, area) =>
        {
            SKPoint middle = Middle(area);
            // The dark disc and nose come first and are larger than the bright ones, which leaves
            // a dark outline 1.5 pixels wide around the disc.
            brush.Disc(middle, 14, brush["ink"].WithAlpha(0.55f));
            brush.Path("M22 0 L32 13 H12 Z", brush["ink"].WithAlpha(0.55f));
            // The path counts from the picture's corner, which fits because Part leaves no margin;
            // 22 is the middle of 44. The nose points up, and the disc painted next covers the
            // middle of its base.
            brush.Path("M22 2 L30 12 H14 Z", brush[it.Item3]);
            brush.Disc(middle, 12.5f, brush[it.Item3]);
            // What stays visible of the disc before is a rim of 3 pixels, from 9.5 to 12.5.
            brush.Disc(middle, 9.5f, brush[it.Item2].Lighter(0.15f), brush[it.Item2]);
        }));

    private static IEnumerable<SkinPart> Places(Signs signs)
    {
        yield return Part("map_monster", 16, (brush, area) =>
        {
            brush.Disc(Middle(area), 8, brush["ink"].WithAlpha(0.5f));
            brush.Disc(Middle(area), 5.5f, brush["neutral"]);
        });
        yield return Part("map_item", 20, (brush, area) =>
        {
            // Two diamonds around the point 10, 10: the dark one reaches 10 pixels out, the bright
            // one 6.
            brush.Path("M10 0 L20 10 L10 20 L0 10 Z", brush["ink"].WithAlpha(0.5f));
            brush.Path("M10 4 L16 10 L10 16 L4 10 Z", brush["soft"]);
        });
        yield return Part("map_portal", 20, (brush, area) =>
        {
            brush.Disc(Middle(area), 10, brush["ink"].WithAlpha(0.5f));
            // This leaves a circle with a radius of 7.5, so the ring covers 4.5 to 7.5 and the
            // dark disc shows on both sides of it.
            area.Inflate(-2.5f, -2.5f);
            brush.Rim(area, area.Width / 2, 3, brush["heal"]);
        });
        yield return Part("map_blueprint", 30, (brush, area) =>
        {
            brush.Disc(Middle(area), 14, brush["ink"].WithAlpha(0.6f));
            signs.Draw(brush, "plate", Middle(area), 22);
        });
    }

    private static IEnumerable<SkinPart> Blueprints =>
        new[] { ("1", 0xFF5A4A), ("2", 0x45B0FF), ("3", 0x6FE07A) }.Select(it => Part($"fighting_ui_strengthen{it.Item1}", 26, (brush, area) =>
        {
            // These colours are fixed here and don't follow the palette. The literals are of type
            // int, hence the cast.
            Color color = Color.FromRgb((uint)it.Item2);
            brush.Disc(Middle(area), 13, brush["ink"]);
            brush.Disc(Middle(area), 10, color.Lighter(0.3f), color);
        }));

    private static SkinPart Pocket(Signs signs) =>
        Part("fighting_ui_question", 68, (brush, area) => signs.Draw(brush, "bag", Middle(area), 50, brush["faint"]));

    /// <summary>The place of a skill that the hero has yet to choose.</summary>
    private static SkinPart EmptySlot(Signs signs) => Part("skill_empty", 112, (brush, area) =>
    {
        brush.Disc(Middle(area), 56, brush["ink"].WithAlpha(0.5f));
        signs.Draw(brush, "plus", Middle(area), 44, brush["steel"]);
        area.Inflate(-6, -6);
        // Ten dashes of 20 degrees, one every 36. The circle has a radius of 50 after the
        // shrinking, and the line lies half inside and half outside it.
        brush.Dashes(area, 10, 4, 20, brush["steel"].WithAlpha(0.8f));
    });

    /// <summary>
    /// The margin is 0, so the area starts at 0, 0 and paths can use plain pixel numbers. Within
    /// one atlas the last part of the name has to be unique, or PackOutput.Atlas reports a fault.
    /// </summary>
    private static SkinPart Part(string name, int size, Action<Brush, SKRect> draw) => new(Folder + name, size, size, 0, draw);

    private static SKPoint Middle(SKRect area) => new(area.MidX, area.MidY);
}
