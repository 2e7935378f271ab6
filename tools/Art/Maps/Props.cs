/*
 * Builds each prop from simple painted solids in a builder that the caller passes, and that other
 * things on the same piece of ground may share. Larger props open a group first, so that their
 * parts are placed around a middle of their own until the method ends. Those that set a shade
 * without a group place their parts in world coordinates and switch it off at the end, so that it
 * does not reach what is built next. Lathe profiles are pairs of radius and height.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What people have left in the valley, and small things that grow there.</summary>
public static class Props
{
    private const uint Bark = 0x6d4a30, Cut = 0xd8b27c, OldWood = 0x8c7358, Moss = 0x7d9a58;

    /// <summary>
    /// Reads two colours of leaves, so a shorter array throws. The second, smaller ball sits higher
    /// and towards -Z.
    /// </summary>
    public static void Shrub(ShapeBuilder b, Vector3 at, float size, uint[] leaves)
    {
        b.Shade(at.Y, size, 0.62f);
        b.Paint(leaves[0]).At(at.X, at.Y + size * 0.45f, at.Z).Turn(0, b.Between(0, 360), 0).Stretch(1.15f, 0.85f, 1.15f).Ball(size, 0, 0.12f);
        b.Paint(leaves[1]).At(at.X + size * 0.5f, at.Y + size * 0.62f, at.Z - size * 0.35f).Turn(0, b.Between(0, 360), 0).Ball(size * 0.62f, 0, 0.12f);
        b.NoShade();
    }

    public static void Stump(ShapeBuilder b, Vector3 at, float size)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(b.Between(-4, 4), b.Between(0, 360), 0).Stretch(size).Group();
        b.Shade(at.Y, 0.5f, 0.65f);
        b.Paint(Bark).Lathe(7, (0.62f, -0.1f), (0.42f, 0.14f), (0.38f, 0.5f));
        b.Paint(Cut).Lathe(7, (0.38f, 0.5f), (0, 0.52f));
        b.Paint(0xb98c58).Lathe(7, (0.2f, 0.52f), (0.14f, 0.53f));
        // At 0.52 from the middle they stand just outside the bark, which is 0.42 wide near the
        // ground. They climb from 0.05 to 0.25 while they shrink from 0.8 to 0.5.
        for (int i = 0; i < 3; i++) Mushroom(b, new Vector3(0.52f * MathF.Sin(i * 0.9f), 0.05f + i * 0.1f, 0.52f * MathF.Cos(i * 0.9f)), 0.8f - i * 0.15f);
    }

    public static void Mushroom(ShapeBuilder b, Vector3 at, float size)
    {
        b.Paint(Palette.White).At(at).Stretch(size).Lathe(5, (0.07f, 0), (0.05f, 0.2f));
        b.Paint(0xd8503a).At(at).Stretch(size).Lathe(7, (0.2f, 0.17f), (0.14f, 0.29f), (0, 0.35f));
    }

    /// <summary>Felled trunks in a heap.</summary>
    public static void Logs(ShapeBuilder b, Vector3 at, float angle)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, angle, 0).Group();
        b.Shade(at.Y, 0.8f, 0.62f);
        // Three trunks lie side by side; the two at about 0.7 rest over the gaps between them, as
        // -0.24 lies between -0.52 and 0.
        foreach ((float z, float y, float length) in ((float, float, float)[])[(-0.52f, 0.24f, 2.3f), (0, 0.26f, 2.5f), (0.54f, 0.24f, 2.1f), (-0.24f, 0.68f, 2.2f), (0.3f, 0.7f, 1.9f)])
        {
            float shift = b.Between(-0.15f, 0.15f), half = length / 2;
            b.Paint(Bark).At(shift, y, z).Turn(0, 0, 90).Lathe(7, (0.27f, -half), (0.26f, half));
            // The cut faces share the trunk's random shift, or they would come off its ends. A
            // turn of 90 points a lathe's top towards -X, hence the minus in the place.
            foreach (int s in Palette.Both) b.Paint(Cut).At(shift - half * s, y, z).Turn(0, 0, 90 * s).Lathe(7, (0.26f, 0), (0, 0.02f));
        }
    }

    /// <summary>It has lost a wheel, and its load.</summary>
    public static void Cart(ShapeBuilder b, Vector3 at, float angle)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, angle, 0).Group();
        b.Shade(at.Y, 0.9f, 0.62f);
        // Only what belongs to the body tips with this inner group. The shafts turn back by 8 of
        // its 13 degrees, so they still rise by 5.
        using (b.At(0, 0.52f, 0).Turn(0, 0, 13).Group())
        {
            b.Paint(OldWood).Box(2, 0.1f, 1.16f, 0.02f);
            foreach (int s in Palette.Both)
            {
                b.Paint(0x9c8262).At(0, 0.26f, 0.56f * s).Turn(-9 * s, 0, 0).Box(2, 0.34f, 0.07f, 0.02f);
                b.Paint(Bark).At(1.5f, 0, 0.36f * s).Turn(0, 0, -8).Box(1.3f, 0.09f, 0.09f, 0.02f);
            }
            b.Paint(0x9c8262).At(-0.98f, 0.24f, 0).Box(0.07f, 0.36f, 1.1f, 0.02f);
            Wheel(b.At(0.1f, -0.05f, -0.74f).Turn(90, 0, 0));
            b.Paint(0xe2bf58).At(-0.3f, 0.22f, 0.05f).Stretch(1.3f, 0.7f, 0.9f).Ball(0.5f, 0, 0.15f);
        }
        // Outside the tilted group, so the lost wheel lies almost flat beside the cart and does
        // not follow its slope.
        Wheel(b.At(-0.7f, 0.13f, 1.15f).Turn(9, 0, 6));
    }

    /// <summary>
    /// The caller sets place and turn just before the call, and the group takes them over for rim
    /// and spokes alike.
    /// </summary>
    private static void Wheel(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.Group();
        // The profile ends where it began, which makes a closed ring with a hole.
        b.Paint(Bark).Lathe(10, (0.4f, -0.05f), (0.52f, -0.05f), (0.52f, 0.05f), (0.4f, 0.05f), (0.4f, -0.05f));
        // Three bars through the middle give six spokes. Each reaches 0.43 outwards, a little into
        // the rim that starts at 0.4.
        foreach (int turn in (int[])[0, 60, 120]) b.Paint(OldWood).Turn(0, turn, 0).Box(0.86f, 0.05f, 0.08f, 0);
    }

    /// <summary>
    /// Without a group, the second sack needs its own offset from the place. The profile narrows to
    /// 0.09 at the tied neck, flares again and dips to the middle.
    /// </summary>
    public static void Sacks(ShapeBuilder b, Vector3 at)
    {
        b.Shade(at.Y, 0.5f, 0.62f);
        for (int i = 0; i < 2; i++)
            b.Paint(i == 0 ? 0xc9b083u : 0xb79c70u).At(at.X + i * 0.55f, at.Y, at.Z + i * 0.25f).Turn(b.Between(-8, 8), i * 40, 0)
                .Lathe(7, (0.26f, 0), (0.34f, 0.2f), (0.26f, 0.46f), (0.09f, 0.54f), (0.16f, 0.66f), (0, 0.62f));
        b.NoShade();
    }

    /// <summary>
    /// The turn stays within 20 degrees either way, so the dark entrance at the end keeps facing
    /// about -Z.
    /// </summary>
    public static void Beehive(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, b.Between(-20, 20), 0).Group();
        b.Shade(at.Y, 0.7f, 0.62f);
        b.Paint(OldWood).At(0, 0.2f, 0).Box(0.8f, 0.12f, 0.8f, 0.02f).At(0, 0.06f, 0).Box(0.5f, 0.24f, 0.5f, 0.02f);
        // The straw starts at 0.26, the top of the board (0.2 plus half of 0.12). Each ring begins
        // slightly wider than the last one ended, which shows as a step.
        b.Paint(0xe0b654).Lathe(8, (0.38f, 0.26f), (0.42f, 0.42f), (0.36f, 0.48f));
        b.Paint(0xc99c3e).Lathe(8, (0.38f, 0.48f), (0.38f, 0.64f), (0.3f, 0.7f));
        b.Paint(0xe0b654).Lathe(8, (0.31f, 0.7f), (0.28f, 0.84f), (0, 0.98f));
        b.Paint(Palette.Ink).At(0, 0.4f, -0.4f).Box(0.16f, 0.12f, 0.06f, 0);
    }

    public static void Well(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, b.Between(-25, 25), 0).Group();
        b.Shade(at.Y, 0.9f, 0.62f);
        b.Paint(0x9fa3a0).Lathe(10, (0.95f, -0.1f), (0.9f, 0.62f), (0.66f, 0.64f), (0.64f, 0.2f));
        // At 0.3 the water lies above the foot of the inner wall at 0.2, and its radius of 0.66
        // reaches that wall, so no gap shows.
        b.Paint(0x3f86a8, 0.2f).At(0, 0.3f, 0).Lathe(10, (0.66f, 0), (0, 0));
        foreach (int s in Palette.Both) b.Paint(Bark).At(0.84f * s, 1.1f, 0).Box(0.14f, 1.5f, 0.14f, 0.02f);
        b.Paint(Bark).At(0, 1.3f, 0).Turn(0, 0, 90).Lathe(6, (0.07f, -0.8f), (0.07f, 0.8f));
        // The profile climbs the outside and comes back down inside to 0.1, which leaves the
        // bucket open at the top.
        b.Paint(OldWood).At(0.1f, 0.9f, 0).Lathe(6, (0, 0), (0.14f, 0), (0.18f, 0.26f), (0.14f, 0.26f), (0, 0.1f));
        // Each half of the roof reaches 0.48 * cos 38 = 0.38 from its own middle at 0.36, so the
        // two just meet above the axle.
        foreach (int s in Palette.Both)
            b.Paint(s > 0 ? 0xb0573cu : 0x9c4a34u).At(0, 1.98f, 0.36f * s).Turn(38 * s, 0, 0).Box(2.2f, 0.08f, 0.96f, 0.02f);
    }

    public static void Wheat(ShapeBuilder b, Vector3 at)
    {
        b.Shade(at.Y, 0.6f, 0.6f).Sway(0.5f);
        for (int i = 0; i < 3; i++)
            b.Paint(i == 0 ? 0xf0cf62u : 0xd9b04cu).At(at.X + b.Between(-0.2f, 0.2f), at.Y, at.Z + b.Between(-0.2f, 0.2f)).Turn(b.Between(-12, 12), b.Between(0, 360), b.Between(-12, 12))
                .Lathe(3, (0.03f, 0), (0.03f, 0.5f), (0.09f, 0.62f), (0, 0.95f));
        // Nothing here is grouped, so both settings have to be taken back by hand.
        b.NoShade().NoSway();
    }

    public static void Menhir(ShapeBuilder b, Vector3 at, float height)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(b.Between(-9, 9), b.Between(0, 360), b.Between(-9, 9)).Group();
        b.Shade(at.Y, height * 0.7f, 0.6f);
        // The foot starts 0.2 below the ground, so that a lean of 9 degrees does not lift its edge
        // into sight.
        b.Paint(b.Pick(0x98a09cu, 0x8e948fu)).Stretch(1, 1, 0.7f).Lathe(6, (0.5f, -0.2f), (0.46f, height * 0.55f), (0.28f, height * 0.96f), (0, height));
        // The stone is about 0.31 wide at this height: a ball of 0.33, and 0.74 against 0.7 in
        // depth, lets the moss stand out all around.
        b.Paint(Moss).At(0, height * 0.9f, 0).Stretch(1, 0.5f, 0.74f).Ball(0.33f, 0, 0.12f);
    }

    /// <summary>A post and the rails to the next one.</summary>
    public static void Fence(ShapeBuilder b, Vector3 at, Vector3 next, bool isBroken)
    {
        Vector3 way = next - at;
        // Only the way along the ground counts. Rails stay about level even if the next post
        // stands higher or lower.
        float length = new Vector2(way.X, way.Z).Length();
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, MathF.Atan2(way.X, way.Z) * Angles.ToDegrees, 0).Group();
        b.Shade(at.Y, 0.5f, 0.65f);
        b.Paint(0x9c8262).At(0, 0.36f, 0).Turn(b.Between(-6, 6), 0, b.Between(-6, 6)).Box(0.14f, 0.86f, 0.14f, 0, 0.8f, 0.8f);
        // A box lies around its middle, so half the length brings the rail from this post to the
        // next. A broken one tips by 10 to 22 degrees around that middle.
        foreach (float height in (float[])[0.3f, 0.58f])
            b.Paint(OldWood).At(0, height, length / 2).Turn(isBroken ? b.Between(10, 22) : b.Between(-3, 3), 0, 0).Box(0.06f, 0.1f, length, 0);
    }
}
