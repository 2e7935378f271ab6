/*
 * Draws the two pools that the springs name as their FillPool, as thin layers on the ground. Both
 * methods begin with LayRim, then lay the liquid inside the rim and their sign on top. What hides
 * what depends on small steps in height, from 0.02 for the bottom disc upwards, so a new layer
 * needs a height of its own.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The pools in the middle of the courts: one sees from afar whom they do good.</summary>
internal static class SpringPools
{
    /// <summary>
    /// Rim, liquid and teeth are measured inwards from this, but the leaves and the skull have
    /// fixed sizes and do not grow with it.
    /// </summary>
    private const float Radius = Spring.Radius;

    /// <summary>Four leaves in the shape of the sign of healing. No arrows: a pupil would follow them, whatever the lesson tells him.</summary>
    public static void FloatLeaves(ShapeBuilder b)
    {
        const uint leaf = 0xe4ffd8, shadedLeaf = 0x9cf0a4;
        const float high = 0.06f, foot = 0.2f, wide = 0.46f, reach = 1.6f;
        LayRim(b, 0xe6d9b0, 0xb6a274);
        b.Paint(Palette.Spring, 0.55f).At(0, 0.035f, 0).Lathe(24, (Radius - 0.64f, 0), (0, 0.005f));
        // The ring runs between the leaf tips at 1.6 and the edge of the liquid at 2.11.
        b.Paint(Palette.Spring, 0.9f).At(0, 0.042f, 0).Ring(1.82f, 0.04f, 24);
        for (int i = 0; i < 4; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 90, 0).Group();
            Vector3 stalk = new(0, high, foot), tip = new(0, high, reach);
            foreach (int s in Palette.Both)
            {
                // Two shoulders a side give a pointed leaf, built as two halves in different
                // shades along the line from stalk to tip.
                Vector3 near = new(wide * s, high, 0.62f), far = new(wide * s, high, reach - 0.32f);
                b.Paint(s > 0 ? leaf : shadedLeaf, 0.6f);
                // Mirroring reverses the way round, so the other half lists its corners in the
                // opposite order and both face up.
                if (s > 0) b.Quad(stalk, tip, far, near);
                else b.Quad(stalk, near, far, tip);
            }
        }
    }

    /// <summary>A skull on molten rock, between teeth. It stands upright for whoever looks from his own base on the left.</summary>
    public static void SinkSkull(ShapeBuilder b)
    {
        const uint bone = 0xfff0d0, shadedBone = 0xe2bc98, hollow = 0x2c1418;
        const int teeth = 16;
        LayRim(b, 0x3c3038, 0x2e242c);
        b.Paint(Palette.Lava, 0.8f).At(0, 0.035f, 0).Lathe(24, (Radius - 0.64f, 0), (0, 0.005f));
        for (int i = 0; i < teeth; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 360f / teeth, 0).Group();
            // Long and short teeth alternate, with tips at 1.6 and 1.8 from the middle. Their
            // bases at 2.15 lie just under the inner edge of the rim's coloured band.
            b.Paint(i % 2 == 0 ? 0x3c3038u : 0x2e242cu)
                .Triangle(new Vector3(-0.34f, 0.05f, Radius - 0.6f), new Vector3(0.34f, 0.05f, Radius - 0.6f), new Vector3(0, 0.05f, Radius - (i % 2 == 0 ? 1.15f : 0.95f)));
        }
        using ShapeBuilder.GroupEnd upright = b.At(0, 0.05f, 0).Turn(0, 90, 0).Group();
        // From here to the end of the method, measures are local to the turned group, and heights
        // count from 0.05.
        b.Paint(shadedBone, 0.3f).At(0, 0, -0.9f).Turn(90, 0, 0).Plate(0.04f, 0, (-0.58f, 0.4f), (-0.52f, -0.45f), (0.52f, -0.45f), (0.58f, 0.4f));
        b.Paint(bone, 0.4f).At(0, 0.02f, 0.32f).Stretch(1.1f, 1, 1.2f).Lathe(14, (1, 0), (0.9f, 0.03f), (0, 0.03f));
        foreach (int s in Palette.Both)
        {
            // The skull's top is at 0.05 in the group, so hollows at 0.06 lie clear of it.
            b.Paint(hollow).At(0.45f * s, 0.06f, 0.1f).Stretch(1, 1, 1.35f).Lathe(8, (0.3f, 0), (0, 0));
            b.Paint(hollow).At(0.18f * s, 0.04f, -1.1f).Box(0.07f, 0.02f, 0.5f, 0);
        }
        b.Paint(hollow).Triangle(new Vector3(-0.14f, 0.06f, -0.56f), new Vector3(0, 0.06f, -0.2f), new Vector3(0.14f, 0.06f, -0.56f));
    }

    private static void LayRim(ShapeBuilder b, uint light, uint shaded)
    {
        const int stones = 24;
        // This disc lies below the stones and shows as the joints between them: at the outer edge
        // a stone is 0.66 wide, while its share of the round is about 0.70.
        b.Paint(shaded).Lathe(24, (Radius, 0), (Radius - 0.04f, 0.02f), (0, 0.02f));
        for (int i = 0; i < stones; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 360f / stones, 0).Group();
            b.Paint(i % 2 == 0 ? light : shaded);
            b.Quad(new Vector3(-0.3f, 0.035f, Radius - 0.42f), new Vector3(-0.33f, 0.035f, Radius - 0.08f), new Vector3(0.33f, 0.035f, Radius - 0.08f), new Vector3(0.3f, 0.035f, Radius - 0.42f));
        }
        b.PaintSide(1, 0.4f).Lathe(24, (Radius - 0.46f, 0.03f), (Radius - 0.56f, 0.05f), (Radius - 0.62f, 0.03f));
    }
}
