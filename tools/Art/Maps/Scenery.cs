/*
 * Grows plants, stones, clouds and pillars out of lathed bodies, rough balls and loose triangles,
 * varied by draws from the builder or by Noise, which depends on the place alone. Methods take the
 * one builder they add to, except Pave, which looks one up for each stone because its rings may
 * cross several pieces of ground. Where a shade or sway is set without a group, the method takes
 * it back before it returns. Methods that get no ground height build around height 0, so they need
 * level ground there.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What grows and lies about. Every call adds one thing to the piece of ground it stands on.</summary>
public static class Scenery
{
    /// <summary>
    /// Three shades each, from dark to light. RoundTree reads all three by index.
    /// </summary>
    public static readonly uint[]
        Meadow = [0x4f9d3f, 0x6cb84a, 0x8ccf5a], Blossom = [0xe27aa0, 0xf49ab8, 0xfbc2d4],
        Autumn = [0xe08a2c, 0xf2a83c, 0xf8c65c], Dusk = [0x8a5fb0, 0xb07acc, 0xd49ae0];

    public static void Spruce(ShapeBuilder b, Vector3 at, float size)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at.X, at.Y, at.Z).Turn(b.Between(-3, 3), b.Between(0, 360), b.Between(-3, 3)).Stretch(size).Group();
        // The shade is given the world height and the scaled size, while the shapes below are in
        // the group's own measure.
        b.Shade(at.Y, 1.2f * size, 0.72f);
        b.Paint(0x6d4a30).Lathe(5, (0.2f, -0.2f), (0.14f, 0.8f));
        uint[] greens = [0x2b7d55, 0x379661, 0x4bb070];
        // Tiers are 1 high but only 0.64 apart, so each covers the tip of the one below. Their
        // radii are 1.02, 0.76 and 0.5, and the top ends at 2.88 times the size.
        for (int i = 0; i < 3; i++)
        {
            float radius = 1.02f - i * 0.26f;
            b.Paint(greens[i]).At(0, 0.6f + i * 0.64f, 0).Turn(0, i * 25, 0)
                .Lathe(7, (0, 0.1f), (radius, -0.06f), (radius * 0.5f, 0.5f), (0, 1));
        }
    }

    public static void RoundTree(ShapeBuilder b, Vector3 at, float size, uint[] leaves)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at.X, at.Y, at.Z).Turn(b.Between(-3, 3), b.Between(0, 360), b.Between(-3, 3)).Stretch(size).Group();
        b.Shade(at.Y, 1.5f * size, 0.72f);
        b.Paint(0x6d4a30).Lathe(5, (0.24f, -0.2f), (0.14f, 0.4f), (0.12f, 1.1f));
        // The largest ball reaches down to about 0.65, so it hides the end of the trunk at 1.1.
        // The two smaller ones lean to opposite sides and break the round outline.
        b.Paint(leaves[0]).At(0, 1.45f, 0).Ball(0.8f, 1, 0.1f);
        b.Paint(leaves[1]).At(0.44f, 1.75f, 0.2f).Ball(0.52f, 1, 0.1f);
        b.Paint(leaves[2]).At(-0.36f, 1.98f, -0.1f).Ball(0.54f, 1, 0.1f);
    }

    public static void Rock(ShapeBuilder b, Vector3 at, float size, uint color = 0x98a0ad)
    {
        b.Shade(at.Y, size * 0.6f, 0.68f);
        // The middle lies only a tenth of the size above the ground, while the ball reaches at
        // least 0.33 of it downwards: the rock always looks sunk in.
        b.Paint(color).At(at.X, at.Y + size * 0.1f, at.Z).Turn(b.Between(-15, 15), b.Between(0, 360), 0)
            .Stretch(size, size * b.Between(0.6f, 0.95f), size).Ball(0.55f, size < 0.62f ? 0 : 1, 0.16f);
        b.NoShade();
    }

    /// <summary>
    /// Tall blades on an area: heroes hide here, so it is brighter and higher than all other grass. It covers its place, but grows as it
    /// likes: in clumps, lower towards its edge, with reeds and flowers in between.
    /// </summary>
    public static void Bush(ShapeBuilder b, float x, float z, float width, float depth, params uint[] greens)
    {
        // Counts tries, not blades: 2 by 1.5 metres give 44 tries, and those beyond the outline
        // are dropped.
        const float bladesOfMetre = 14.5f;
        if (greens.Length == 0) greens = [0xb4e04c, 0x74c63c, 0x4aa834];
        b.Sway(0.6f);
        for (int i = 0; i < width * depth * bladesOfMetre; i++)
        {
            // Goes past 1 on purpose, so that the outline can also wander outwards where the noise
            // is low.
            float u = b.Between(-1.12f, 1.12f), v = b.Between(-1.16f, 1.16f);
            Vector2 at = new(x + u * width / 2, z + v * depth / 2);
            // Nearly a rectangle, as wide as what hides; its outline wanders.
            float edge = MathF.Pow(MathF.Pow(MathF.Abs(u), 5) + MathF.Pow(MathF.Abs(v), 5), 0.2f) + 0.38f * (Noise.At(at, 1.2f, 5) - 0.6f);
            // At the middle of a side (u = 1, v = 0) noise of 0.5 gives 0.96 and the blade stays;
            // noise of 0.8 gives 1.08 and it goes.
            if (edge > 1) continue;
            // Full height up to an edge value of 0.72, then down to half at 1; at 0.86 the factor
            // is 0.75. The tallest blades come to 2 metres.
            float clump = Noise.At(at, 1.1f, 17), height = (0.75f + 0.95f * clump + b.Between(0, 0.3f)) * (1 - 0.5f * Noise.Smooth((edge - 0.72f) / 0.28f));
            b.Shade(0, 0.7f, 0.55f + 0.2f * Noise.Smooth((edge - 0.7f) / 0.3f));
            // The place is flat, so its Y is the world's Z. Blades lean outwards, by up to 29
            // degrees at the border, plus a random 14 either way.
            b.Paint(greens[(i + (clump > 0.6f ? 0 : 1)) % greens.Length]).At(at.X, 0, at.Y).Turn(v * 26 + b.Between(-14, 14), b.Between(0, 360), -u * 26 + b.Between(-14, 14));
            // The reed is asked for first, so it wins where both numbers divide i, as at 0.
            if (i % 31 == 0) Reed(b, height);
            else if (i % 23 == 0) Bloom(b, height, b.Pick(0xffffffu, 0xffe06au, 0xf7b3d6u));
            else b.Lathe(4, (0.12f, 0), (0.2f, height * 0.32f), (0, height));
        }
        b.NoShade().NoSway();
    }

    /// <summary>
    /// Relies on the paint, place and lean that Bush has just set. The group holds them, so that
    /// stem and head tilt as one.
    /// </summary>
    private static void Reed(ShapeBuilder b, float height)
    {
        using ShapeBuilder.GroupEnd _ = b.Group();
        b.Lathe(3, (0.04f, 0), (0.02f, height + 0.5f));
        b.Paint(0x8a5a34).Lathe(5, (0, height + 0.05f), (0.09f, height + 0.12f), (0.08f, height + 0.44f), (0, height + 0.5f));
    }

    /// <summary>
    /// Like Reed it takes over the lean of its blade; the stalk keeps the green, and only the head
    /// gets the new colour.
    /// </summary>
    private static void Bloom(ShapeBuilder b, float height, uint color)
    {
        using ShapeBuilder.GroupEnd _ = b.Group();
        b.Lathe(3, (0.04f, 0), (0.02f, height));
        b.Paint(color, 0.1f).At(0, height, 0).Lathe(5, (0, -0.08f), (0.17f, 0.02f), (0, 0.1f));
    }

    public static void Tuft(ShapeBuilder b, Vector3 at, uint light, uint dark)
    {
        // The turn comes from the place and not from a draw: at X = 0.5 the blades stand at 45,
        // 165 and 285 degrees.
        for (int i = 0; i < 3; i++)
            b.Paint(i == 0 ? light : dark).At(at.X, at.Y, at.Z).Turn(0, i * 120 + at.X * 90, 0).At(0.05f, 0, 0).Turn(0, 0, -20)
                .Lathe(3, (0.05f, 0), (0, 0.3f));
    }

    /// <summary>Broad blades that bend outwards from one root, dark at their foot.</summary>
    public static void Clump(ShapeBuilder b, Vector3 at, float height, uint color)
    {
        const int blades = 7;
        float turn = b.Between(0, 360);
        b.Shade(at.Y, height * 0.8f, 0.7f);
        // Blades 0, 3 and 6 stand steep at 14 degrees and fill the middle, the others spread at
        // 42.
        for (int i = 0; i < blades; i++)
            b.Paint(Palette.Rgb(color) * (i % 2 == 0 ? 1 : 0.88f)).At(at).Turn(0, turn + i * 360f / blades, 0).At(0.07f, 0, 0).Turn(0, 0, i % 3 == 0 ? -14 : -42)
                .Lathe(3, (0.075f, 0), (0, height));
        b.NoShade();
    }

    /// <summary>Broad leaves that lie almost flat.</summary>
    public static void Herb(ShapeBuilder b, Vector3 at, uint color)
    {
        float size = b.Between(0.3f, 0.5f), turn = b.Between(0, 360);
        for (int i = 0; i < 6; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn + i * 60, 0).Stretch(size).Group();
            // A leaf rises from its foot to 0.3 at the broad middle and sinks to 0.16 at the tip,
            // so its two triangles catch the light differently.
            Vector3 foot = new(0, 0.04f, 0), left = new(-0.3f, 0.3f, 0.55f), right = new(0.3f, 0.3f, 0.55f), tip = new(0, 0.16f, 1.1f);
            b.Paint(Palette.Rgb(color) * (i % 2 == 0 ? 1 : 0.84f)).Triangle(foot, left, right);
            b.Triangle(left, tip, right);
        }
    }

    public static void Flower(ShapeBuilder b, Vector3 at, uint color)
    {
        b.Paint(0x4f9a4d).At(at.X, at.Y, at.Z).Lathe(3, (0.025f, 0), (0.02f, 0.2f));
        // The head starts at 0.19, just below the end of the stem at 0.2, so they touch.
        b.Paint(color, 0.1f).At(at.X, at.Y + 0.24f, at.Z).Lathe(5, (0, -0.05f), (0.1f, 0.01f), (0, 0.06f));
    }

    /// <summary>A flat stone in the ground: five or six triangles.</summary>
    public static void Slab(ShapeBuilder b, Vector3 at, float size, Vector3 color)
    {
        int corners = b.Pick(5, 6);
        float turn = b.Between(0, 6), wide = b.Between(0.7f, 1);
        Vector3 Corner(int i)
        {
            // Corner(corners) becomes Corner(0), which closes the outline. Each corner is asked
            // for twice, by neighbouring triangles, so it varies by Noise: a fresh draw would tear
            // them apart.
            i %= corners;
            (float sin, float cos) = MathF.SinCos(turn + (i + 0.35f * Noise.Spot(at.X + i, at.Z)) * MathF.Tau / corners);
            return at + new Vector3(sin * size * wide * 0.6f, 0.025f, cos * size * 0.6f) * (0.8f + 0.4f * Noise.Spot(at.Z, at.X + i));
        }
        b.Paint(color);
        for (int i = 0; i < corners; i++) b.Triangle(at + new Vector3(0, 0.035f, 0), Corner(i), Corner(i + 1));
    }

    /// <summary>A worn paving stone of four corners; what shows of the joint around it makes it stand out from sand.</summary>
    public static void Flagstone(ShapeBuilder b, Vector2 at, float size, Vector3 color)
    {
        // Drawn once and kept, because both layers need the same outline. The jitter of 0.16 is
        // far less than a quarter turn, so the corners stay in order.
        Vector3[] corners = new Vector3[4];
        float turn = b.Between(0, 1.6f);
        for (int i = 0; i < corners.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(turn + i * MathF.PI / 2 + b.Between(-0.16f, 0.16f));
            corners[i] = new Vector3(sin, 0, cos) * size * b.Between(1.1f, 1.4f);
        }
        // The dark joint is wider but lower than the stone, so that it shows only as a rim.
        Lay(color * 0.66f, 0.02f, 1.12f);
        Lay(color, 0.045f, 1);

        void Lay(Vector3 paint, float height, float wide)
        {
            Vector3[] lying = [.. corners.Select(corner => new Vector3(at.X, height, at.Y) + corner * wide)];
            b.Paint(paint).Quad(lying[0], lying[1], lying[2], lying[3]);
        }
    }

    /// <summary>Rings of slabs around a middle, two triangles each; the ground shows as joints between them.</summary>
    public static void Pave(GroundPieces pieces, float x, float z, float from, float to, float width, uint[] stones,
        Func<Vector2, bool>? isThere = null)
    {
        // A rest of 0.2 or less gets no ring of its own. From 1 to 3 with width 0.8 the rings
        // start at 1, 1.8 and 2.6, and the last is cut off at 3. The width must be above 0, or the
        // loop may never end.
        for (int ring = 0; from + ring * width < to - 0.2f; ring++)
        {
            float inner = from + ring * width + 0.05f, outer = MathF.Min(to, inner + width - 0.1f);
            // Stones are about 1.35 times as long as the ring is wide: an outer radius of 1.75 and
            // width 0.8 give 10.
            int count = Math.Max(6, (int)(MathF.Tau * outer / (width * 1.35f)));
            for (int i = 0; i < count; i++)
            {
                // The gap is an angle worth 0.05 metres at the outer edge, taken from both ends of
                // a stone. The noise turns each ring differently, so that joints seldom line up.
                float gap = 0.05f / outer, start = (i + Noise.Spot(outer, from)) / count * MathF.Tau + gap,
                    end = start + MathF.Tau / count - gap * 2;
                Vector3 At(float radius, float angle) => new(x + MathF.Sin(angle) * radius, 0.03f, z + MathF.Cos(angle) * radius);
                Vector3 middle = At((inner + outer) / 2, (start + end) / 2);
                if (isThere is not null && !isThere(new Vector2(middle.X, middle.Z))) continue;
                // A stone belongs wholly to the piece under its middle, even where it reaches
                // across the border.
                ShapeBuilder b = pieces.At(middle.X, middle.Z);
                b.Paint(Palette.Rgb(b.Pick(stones)) * b.Between(0.93f, 1.05f))
                    .Quad(At(inner, start), At(outer, start), At(outer, end), At(inner, end));
            }
        }
    }

    /// <summary>A broken pillar of basalt; many of them make the edge of a floating land.</summary>
    public static void Crag(ShapeBuilder b, Vector3 at, float size, uint color)
    {
        float height = size * b.Between(0.5f, 1.3f);
        b.Shade(at.Y - size, size * 2, 0.6f);
        // With five sides, a turn of 72 degrees already brings every look. The foot hangs 2.4
        // sizes below the place and tapers, since it is seen from the side.
        b.Paint(Palette.Rgb(color) * b.Between(0.9f, 1.1f)).At(at.X, at.Y, at.Z)
            .Turn(b.Between(-10, 10), b.Between(0, 72), b.Between(-10, 10))
            .Lathe(5, (size * 0.3f, -size * 2.4f), (size * 0.62f, 0), (size * 0.54f, height), (size * 0.2f, height + size * 0.22f),
                (0, height + size * 0.24f));
        b.NoShade();
    }

    /// <summary>Some flat balls in a row, bright above and violet below.</summary>
    public static void Cloud(ShapeBuilder b, Vector3 at, float size, uint color = 0xffd2c4, float glow = 0.3f)
    {
        b.Shade(at.Y - size * 0.8f, size * 1.5f, 0.7f);
        for (int i = 0; i < 6; i++)
        {
            // Runs from -1 to 1 in steps of 0.4. Before the random factor the outer balls have
            // 0.55 of the size and the inner ones 1.03, so the cloud thins out at both ends.
            float off = (i - 2.5f) / 2.5f, radius = size * (1.05f - off * off * 0.5f) * b.Between(0.75f, 1.1f);
            b.Paint(color, glow).At(at.X + off * size * 2.1f, at.Y + radius * 0.25f, at.Z + b.Between(-0.7f, 0.7f) * size)
                .Stretch(1.15f, 0.7f, 1).Ball(radius, 1, 0.04f);
        }
        b.NoShade();
    }

    public static void Lantern(ShapeBuilder b, float x, float z, Color light)
    {
        b.Shade(0, 1, 0.65f);
        b.Paint(Palette.DarkStone).At(x, 0, z).Lathe(6, (0.26f, 0), (0.2f, 0.2f), (0.1f, 0.26f), (0.08f, 1.5f), (0.2f, 1.6f), (0, 1.6f));
        // The flame's lower tip is at 1.58, just inside the plate at 1.6, so it does not float.
        b.Paint(light, 1.7f).At(x, 1.84f, z).Lathe(5, (0, -0.26f), (0.15f, -0.05f), (0.14f, 0.1f), (0, 0.3f));
        b.NoShade();
    }

    public static void Column(ShapeBuilder b, float x, float z, float height, uint stone, bool broken = false)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0, z).Group();
        b.Shade(0, 1.4f, 0.66f);
        b.Paint(stone).Box(0.95f, 0.5f, 0.95f, 0.06f);
        // The shaft starts inside the base, which shows up to 0.25. A broken one ends in a low
        // point; a whole one ends flat, and the slab above starts 0.02 lower to cover it.
        b.Lathe(8, (0.36f, 0.2f), (0.3f, height), (0, height + (broken ? 0.25f : 0)));
        if (!broken) b.At(0, height + 0.12f, 0).Box(0.9f, 0.28f, 0.9f, 0.06f, 1.15f, 1.15f);
    }
}
