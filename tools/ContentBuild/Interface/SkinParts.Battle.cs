/*
 * Holds the grounds, sticks, rims and bands of the battle screen, which SkinParts.All joins to the
 * other parts. Each entry gives a name, a size, a bleed and a callback that paints from back to
 * front. Round things are boxes whose corner is half their width. The area reaches a callback by
 * value, so shrinking it there moves only the steps that follow.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

internal static partial class SkinParts
{
    private static IEnumerable<SkinPart> Battle =>
    [
        Sliced("dark", 40, 40, 0, 12, (brush, area) => brush.Box(area, 12, brush["ink"].WithAlpha(0.66f))),
        Single("stick-ground", 280, 280, 0, (brush, area) =>
        {
            // A corner of 140 on a width of 280 makes a circle. Shrunk by 42 on each side the area
            // is 196 wide, hence the 98 of the inner rim.
            brush.Box(area, 140, brush["ink"].WithAlpha(0.34f));
            brush.Rim(area, 140, 3, Color.White.WithAlpha(0.4f));
            area.Inflate(-42, -42);
            brush.Rim(area, 98, 2, Color.White.WithAlpha(0.16f));
        }),
        Single("stick", 120, 120, 10, (brush, area) =>
        {
            brush.Shadow(area, 60, 0.45f, 4, 4);
            brush.Box(area, 60, Color.White, Color.FromRgb(0xC4CDF2));
        }),
        Single("stick-arrow", 40, 40, 0, (brush, _) => brush.Path("M20 4 L36 36 L20 28 L4 36 Z", brush["title"])),
        Single("aim-ground", 236, 236, 0, (brush, area) =>
        {
            SKPoint middle = new(area.MidX, area.MidY);
            brush.Disc(middle, 118, Color.FromRgb(0x0C2A66, 0.5f));
            brush.Glow(middle, 118, brush["own"].WithAlpha(0.3f));
            brush.Rim(area, 118, 4, brush["own"]);
            // The rim at the edge is done, so the shrunk area serves the dashes alone, which lie
            // 12 further in.
            area.Inflate(-12, -12);
            brush.Dashes(area, 4, 4, 24, Color.White.WithAlpha(0.5f));
        }),
        Single("aim-stick", 76, 76, 8, (brush, area) =>
        {
            brush.Shadow(area, 38, 0.4f, 3, 3);
            brush.Box(area, 38, Color.FromRgb(0xDDF2FF), Color.FromRgb(0x62B4FF));
            brush.Rim(area, 38, 4, Color.White);
        }),
        // Light enough to redden when it is tinted.
        Sliced("cancel", 80, 66, 0, 33, (brush, area) =>
        {
            // The corner is half the height of 66, so Around caps the upper and lower insets at 32
            // and leaves two rows to stretch.
            brush.Box(area, 33, Color.FromRgb(0x46507A, 0.86f), Color.FromRgb(0x2A325A, 0.86f));
            brush.Rim(area, 33, 3, Color.FromRgb(0xFFD0CA, 0.9f));
        }),
        Sliced("offer", 64, 186, 12, 20, (brush, area) =>
        {
            brush.Shadow(area, 20, 0.4f, 6, 5);
            brush.Box(area, 20, Color.FromRgb(0x1A2550, 0.94f), Color.FromRgb(0x10193A, 0.94f));
        }),
        Sliced("offer-glow", 64, 186, 0, 20, (brush, area) => brush.Box(area, 20, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.04f))),
        Sliced("map-rim", 48, 48, 6, 18, (brush, area) =>
        {
            SKRect outside = area;
            // The dark rim grows by 3 on a copy, and its corner with it, from 18 to 21, so both
            // rims stay concentric. The bleed of 6 gives it room.
            outside.Inflate(3, 3);
            brush.Rim(outside, 21, 6, brush["ink"].WithAlpha(0.75f));
            brush.Rim(area, 18, 2, Color.FromRgb(0x8FA4E8, 0.7f));
        }),
        Single("order", 76, 76, 2, (brush, area) =>
        {
            brush.Disc(new SKPoint(area.MidX, area.MidY), 38, brush["ink"].WithAlpha(0.62f));
            brush.Rim(area, 38, 2, Color.FromRgb(0x8FA4E8, 0.55f));
        }),
        // Speaks to one's friends, and does nothing by itself.
        Single("call", 76, 76, 2, (brush, area) =>
        {
            // The tail comes first, so the disc covers its root and only the tip shows at the
            // lower right.
            brush.Path("M52 68 L76 76 L68 52 Z", Color.FromRgb(0x8FA4E8));
            brush.Disc(new SKPoint(area.MidX, area.MidY), 36, brush["ink"].WithAlpha(0.9f));
            area.Inflate(-2, -2);
            brush.Rim(area, 36, 3, Color.FromRgb(0x8FA4E8));
        }),
        Sliced("kill-band", 400, 76, 0, 0, (brush, area) =>
        {
            SKRect left = area, right = area;
            // Both halves share the edge at the middle and have the same 0.85 there, so no seam
            // shows between the two gradients.
            left.Right = right.Left = area.MidX;
            brush.Across(left, 0, Color.White.WithAlpha(0), Color.White.WithAlpha(0.85f));
            brush.Across(right, 0, Color.White.WithAlpha(0.85f), Color.White.WithAlpha(0));
        }, default),
        Single("score-board", 400, 84, 0, (brush, _) =>
            brush.Path("M0 0 H400 L372 76 Q370 84 360 84 H40 Q30 84 28 76 Z", brush["ink"].WithAlpha(0.9f), brush["deep"].WithAlpha(0.82f))),
    ];
}
