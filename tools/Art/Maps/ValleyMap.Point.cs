using System.Numerics;

namespace Valley.Art;

/// <summary>
/// The plaza around the capture point: an old mosaic, all of whose rays lead to the machine in the middle. Everybody fights here: it
/// is flat and calm, of few large stones.
/// </summary>
public sealed partial class ValleyMap
{
    private const float PlateTo = 3.9f, StarTo = 6.75f, BandTo = 7.2f, SlabsTo = 8.6f, PlazaTo = 9.25f;
    private const int Rays = 8;

    private static readonly uint[] _kerb = [0x83867f, 0x777b76, 0x8c8d82];

    /// <summary>What takes the colour of the side that holds the point: a band around the star, and a gem between any two of its rays.</summary>
    public static Figure InlaysOfPoint()
    {
        ShapeBuilder b = new();
        const float high = Floor + 0.025f;
        for (int i = 0; i < Rays; i++)
        {
            float middle = i * MathF.Tau / Rays, half = MathF.PI / Rays;
            b.PaintSide(0.95f, 0.45f);
            Sectors.Lay(b, StarTo + 0.12f, BandTo - 0.12f, middle - half + 0.045f, middle + half - 0.045f, high);
            LayGem(b, middle + half, high);
        }
        return Figure.Still(b);
    }

    private static void LayGem(ShapeBuilder b, float angle, float height)
    {
        Vector3 near = Sectors.On(5.35f, angle, height), far = Sectors.On(6.35f, angle, height), left = Sectors.On(5.95f, angle - 0.055f, height), right = Sectors.On(5.95f, angle + 0.055f, height);
        b.PaintSide(1, 0.6f).Triangle(near, left, far);
        b.PaintSide(0.8f, 0.5f).Triangle(near, far, right);
    }

    private void LayPoint()
    {
        LayStar();
        LayRing(Vector2.Zero, BandTo + Joint, SlabsTo, 18, _limestone);
        LayRim(Vector2.Zero, PlazaTo, _kerb);
    }

    /// <summary>Each of its rays has a light half and a shaded one.</summary>
    private void LayStar()
    {
        const uint field = 0x687c79, otherField = 0x60736f, light = 0xb09a6c, shaded = 0x917c55, band = 0x4c575c;
        const float high = Floor + 0.012f;
        for (int i = 0; i < Rays * 2; i++)
        {
            bool isLong = i % 2 == 0;
            float half = MathF.PI / (Rays * 2), middle = i * half * 2, wide = half * (isLong ? 0.98f : 0.7f);
            ShapeBuilder b = Of(Vector2.Zero, 5, middle, out ShapeBuilder.GroupEnd group);
            using ShapeBuilder.GroupEnd _ = group;
            b.Paint(isLong ? field : otherField);
            Sectors.Lay(b, PlateTo, StarTo, middle - half, middle + half, Floor);
            b.Paint(band);
            Sectors.Lay(b, StarTo, BandTo, middle - half, middle + half, Floor);
            Vector3 foot = Sectors.On(PlateTo, middle, high), tip = Sectors.On(isLong ? StarTo - 0.1f : 5.1f, middle, high);
            b.Paint(light).Triangle(foot, Sectors.On(PlateTo, middle - wide, high), tip);
            b.Paint(shaded).Triangle(foot, tip, Sectors.On(PlateTo, middle + wide, high));
        }
    }
}
