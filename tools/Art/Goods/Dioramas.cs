/*
 * Builds whole scenes out of ground, strips, scenery and posed figures, one builder for each
 * scene. Valley serves as the backdrop of Cast, SevenDays and News, which add their figures at
 * negative z, between the viewer and the trees, so a change to it shows in all of them. Arena,
 * Camp and Mist start from an empty builder instead. Flat layers are kept apart by small heights,
 * and figures are turned by about 180 degrees to look at the viewer.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Small pieces of the battlefields, for the pictures of maps. They lie around the origin and are seen from -z.</summary>
public static class Dioramas
{
    /// <summary>The green valley with its stream, spruces, and a tower of each side.</summary>
    public static ShapeBuilder Valley()
    {
        ShapeBuilder b = new(12);
        Ground(b, 16, 11, 0x62a95a, 0x4f9650);
        // Both strips follow StreamAt, so the sand, 1.9 to each side, shows 0.4 beyond the water
        // on both banks. The heights 0.01 and 0.02 keep ground, sand and water out of one plane.
        Band(b, 0xe2d09a, 11, 1.9f, 0.01f, StreamAt);
        Band(b, 0x45b4cc, 11, 1.5f, 0.02f, StreamAt);
        // Band only runs along z, so a quarter turn lays the road along x. Its half length of 16
        // matches the half width of the ground, and at 0.03 it passes over the water.
        using (b.Turn(0, 90, 0).Group()) Band(b, 0xd0a866, 16, 1.2f, 0.03f, x => 1.5f + 0.4f * MathF.Sin(x * 0.4f));
        b.At(-5.2f, 0, 0.6f).Turn(0, 160, 0).Add(Buildings.DefenceTower(), SideColors.Blue);
        b.At(5.4f, 0, 1.2f).Turn(0, 200, 0).Add(Buildings.DefenceTower(), SideColors.Red);
        for (int i = 0; i < 34; i++)
        {
            float x = b.Between(-15, 15), z = b.Between(2.4f, 9);
            // The && binds before the ||: a tree is left out within 2.6 of the stream, or near a
            // tower when it also stands far forward. At x -5, z 3 it is dropped, being 0.3 from
            // 5.3; at z 4 it stays. Dropped trees are not replaced, so 34 is an upper limit.
            if (MathF.Abs(x - StreamAt(z)) < 2.6f || MathF.Abs(MathF.Abs(x) - 5.3f) < 1.8f && z < 3.4f) continue;
            if (x < 3) Scenery.Spruce(b, new Vector3(x, 0, z), b.Between(1, 1.5f));
            else Scenery.RoundTree(b, new Vector3(x, 0, z), b.Between(1, 1.4f), i % 2 == 0 ? Scenery.Autumn : Scenery.Meadow);
        }
        // The rocks go from z -3 to 7.5 and lie 1.7 to 2.1 from the middle, around the edge of the
        // sand at 1.9. The z given to StreamAt and the z of the rock must remain the same
        // expression, or they leave the bank.
        for (int i = 0; i < 16; i++)
            Scenery.Rock(b, new Vector3(StreamAt(i * 0.7f - 3) + b.Pick(-1, 1) * b.Between(1.7f, 2.1f), 0, i * 0.7f - 3), b.Between(0.4f,
                0.9f));
        return b;
    }

    /// <summary>The round arena above the clouds.</summary>
    public static ShapeBuilder Arena()
    {
        ShapeBuilder b = new(13);
        // The top of the rock lies at -0.1, just under the tiles at 0, and shows through the gaps
        // between them as joints.
        b.Paint(0x8a6a78).Lathe(16, (3, -6), (6.4f, -1), (7, -0.1f), (0, -0.1f));
        uint[] sand = [0xe2bd92, 0xd4ab80, 0xecc9a0];
        // The rings hold 10, 15, 20, 25 and 30 tiles. Each starts 1.1 further out but is only 1
        // deep, which leaves a joint of 0.1; the last ends at 6.7, inside the rim of 7.
        for (int ring = 0; ring < 5; ring++)
            for (int i = 0; i < 10 + ring * 5; i++)
            {
                // Each tile loses 0.02 radians at both ends. As that is an angle, the joints
                // between neighbours widen from about 0.05 at the centre to 0.27 at the rim.
                float step = MathF.Tau / (10 + ring * 5), from = i * step + 0.02f, to = from + step - 0.04f, inner = 1.3f + ring * 1.1f,
                    outer = inner + 1;
                b.Paint(b.Pick(sand)).Quad(On(inner, from), On(outer, from), On(outer, to), On(inner, to));
            }
        b.Paint(0x3aa8a4, 0.4f).Lathe(12, (1.2f, 0), (0.9f, 0.12f), (0, 0.14f));
        for (int i = 0; i < 7; i++)
        {
            // The angles run from -1.26 to 1.26 around +z, so the columns stand in an arc at the
            // back and leave the viewer's side open.
            Vector3 at = On(6.2f, i * 0.42f - 1.26f);
            Scenery.Column(b, at.X, at.Z, i % 3 == 1 ? 1.7f : 3, 0xe0b48a, i % 3 == 1);
        }
        // The angles 100 and 260 lie 80 to either side of 180, so the fighters face each other but
        // still turn slightly towards the viewer.
        b.At(-2.2f, 0, -0.8f).Turn(0, 100, 0).Add(Vanguards.Knight(), SideColors.Blue, "attack", 0.5f);
        b.At(2.2f, 0, -0.6f).Turn(0, 260, 0).Add(Guardians.Bull(), SideColors.Red, "attack", 0.4f);
        for (int i = 0; i < 26; i++)
            Scenery.Cloud(b, new Vector3(b.Between(-15, 15), b.Between(-4.4f, -2.6f), b.Between(-5, 9)), b.Between(0.9f, 1.7f));
        return b;

        static Vector3 On(float radius, float angle) => new(MathF.Sin(angle) * radius, 0, MathF.Cos(angle) * radius);
    }

    /// <summary>A tent, a scarecrow and wooden dummies in a meadow.</summary>
    public static ShapeBuilder Camp()
    {
        ShapeBuilder b = new(14);
        Ground(b, 16, 10, 0x5f9a44, 0x4c8840);
        Band(b, 0xb98f56, 10, 1.5f, 0.01f, z => 0.5f * MathF.Sin(z * 0.5f));
        b.At(0, 0, 0).Turn(0, 176, 0).Add(Puppets.Scarecrow(), SideColors.Neutral);
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = b.At(3.2f * s, 0, 1).Turn(0, 180 - 14 * s, 0).Group();
            b.Paint(Palette.Wood).At(0, 0.9f, 0).Box(0.28f, 1.9f, 0.28f, 0.05f).At(0, 1.5f, 0).Box(1.5f, 0.2f, 0.2f, 0.05f);
            // The body ends at 1.74 and the head, 0.3 in radius around 2.05, begins at 1.75, so
            // moving one means moving the other.
            b.Paint(0xd9b27a).At(0, 1.2f, 0).Lathe(9, (0.3f, -0.5f), (0.42f, 0), (0.3f, 0.5f), (0, 0.54f)).At(0, 2.05f, 0).Ball(0.3f, 1);
            b.Paint(0xe0484e).At(0, 1.2f, 0.4f).Turn(90, 0, 0).Lathe(10, (0.2f, 0), (0, 0.03f));
        }
        Fair.Marquee(b, new Vector3(5.7f, 0, 2.4f), 1, 0xe0585a, 0xfff0dc);
        Fence(b, -12, 12, 3.9f);
        // The bales lie on their sides, so their centre is as high as their radius, 0.42, to rest
        // them on the ground. The angle comes from x, which turns each one differently.
        foreach ((float x, float z) in new[] { (-5.6f, 1.8f), (-6.5f, 2.4f), (4.4f, -0.9f) })
            using (b.At(x, 0.42f, z).Turn(90, 0, 70 + x * 9).Group()) b.Paint(0xe8c25a).Lathe(10, (0, -0.5f), (0.42f, -0.5f), (0.42f, 0.5f), (0, 0.5f));
        for (int i = 0; i < 30; i++)
            Scenery.RoundTree(b, new Vector3(b.Between(-15, 15), 0, b.Between(5.2f, 9)), b.Between(1, 1.6f),
                i % 4 == 0 ? Scenery.Blossom : i % 4 == 1 ? Scenery.Autumn : Scenery.Meadow);
        for (int i = 0; i < 90; i++)
        {
            Vector3 at = new(b.Between(-9, 9), 0, b.Between(-4, 3.6f));
            // Flowers that fall within 1.7 of the middle are left out and not drawn again, which
            // thins them along the path.
            if (MathF.Abs(at.X) > 1.7f) Scenery.Flower(b, at, b.Pick(0xffffffu, 0xffd24au, 0xffa0c0u));
        }
        return b;
    }

    private static void Fence(ShapeBuilder b, float from, float to, float z)
    {
        b.Paint(0xb98452);
        // Both ends get a post when the length is a multiple of 1.5: from -12 to 12 there are 17.
        // The rails below span the full length whatever the posts do.
        for (float x = from; x <= to; x += 1.5f) b.At(x, 0.5f, z).Box(0.2f, 1.1f, 0.2f, 0.05f);
        foreach (float height in new[] { 0.4f, 0.8f }) b.At((from + to) / 2, height, z - 0.1f).Box(to - from, 0.12f, 0.08f, 0.02f);
    }

    /// <summary>A rolled map in the mist.</summary>
    public static ShapeBuilder Mist()
    {
        ShapeBuilder b = new(15);
        // Turned by 180 because the map is drawn on its +z side while the viewer is at -z. The
        // group ends before the clouds, which are placed in the scene itself.
        using (b.At(0, 1.6f, 0).Turn(-14, 180, 8).Group())
        {
            b.Paint(0xf3e0b4).Box(3.6f, 2.2f, 0.06f, 0.02f);
            foreach (int s in Palette.Both)
                b.Paint(0xdcb87a).At(1.86f * s, 0, 0.08f).Lathe(9, (0, -1.2f), (0.2f, -1.2f), (0.2f, 1.2f), (0, 1.2f));
            for (int i = 0; i < 7; i++)
                b.Paint(0xc0703a).At(i * 0.36f - 1.1f, MathF.Sin(i * 1.1f) * 0.4f, 0.05f).Turn(0, 0, i * 30).Box(0.2f, 0.07f, 0.03f, 0.01f);
            // Both strokes have the same place and lean 45 degrees either way, which makes the
            // cross just past the last dash at x 1.06.
            foreach (int s in Palette.Both) b.Paint(0xd93848).At(1.2f, 0.5f, 0.05f).Turn(0, 0, 45 * s).Box(0.4f, 0.09f, 0.03f, 0.01f);
        }
        for (int i = 0; i < 20; i++)
            Scenery.Cloud(b, new Vector3(b.Between(-8, 8), b.Between(-0.7f, 0.2f), b.Between(-2, 5)), b.Between(0.5f, 1));
        return b;
    }

    /// <summary>All heroes wave before the valley at sunrise.</summary>
    public static ShapeBuilder Cast()
    {
        ShapeBuilder b = Valley();
        Figure[] heroes = [Supports.Healer(), Marksmen.Ranger(), Vanguards.Knight(), Mages.Wizard(), Guardians.Bull(), Assassins.Cat()];
        // Subtracting 2.5 centres six heroes, from x -4.375 to 4.375; another number of them needs
        // another middle. Every second one stands 0.9 nearer to the viewer, so neighbours do not
        // hide each other.
        for (int i = 0; i < heroes.Length; i++)
            b.At((i - 2.5f) * 1.75f, 0, -3.6f - i % 2 * 0.9f).Turn(0, 186 - i * 4, 0).Add(heroes[i], SideColors.Blue, "skill2", 0.45f);
        return b;
    }

    /// <summary>A present for each of seven days: the last is the largest and already open.</summary>
    public static ShapeBuilder SevenDays()
    {
        ShapeBuilder b = Valley();
        b.At(0, 0, -2.6f).Turn(0, 180, 0).Stretch(2).Add(Figure.Still(Stands.Dais()), SideColors.Neutral);
        // The height of 0.96 puts the chest on the dais stretched to 2, so the two numbers belong
        // together. With the six presents below it makes the seven.
        b.At(0, 0.96f, -2.6f).Turn(0, 176, 0).Stretch(2.5f).Add(Figure.Still(Chests.All[3].Make(true)), SideColors.Neutral);
        (float X, float Z, float Size, uint Paper, uint Bow)[] presents =
        [
            (-2.8f, -3.5f, 1.45f, 0xff6a9a, 0xffd23c), (2.9f, -3.5f, 1.45f, 0x4a8af0, 0xfff0d0), (-4.5f, -3.1f, 1.7f, 0x8a5ae0, 0xffd23c),
            (4.6f, -3.1f, 1.7f, 0x46b86a, 0xff7a5a), (-6, -3.5f, 1.25f, 0xff9a3c, 0xffffff), (6.1f, -3.5f, 1.25f, 0xe8484e, 0xffe27a),
        ];
        foreach ((float x, float z, float size, uint paper, uint bow) in presents)
            b.At(x, 0, z).Turn(0, 170 + x * 4, 0).Stretch(size).Add(Figure.Still(Goods.Gift(paper, bow)), SideColors.Neutral);
        b.At(-1.75f, 0, -5.1f).Turn(0, 168, 0).Stretch(1.3f).Add(Figure.Still(Keepsakes.Sprout()), SideColors.Neutral);
        b.At(1.9f, 0, -5).Turn(0, 146, 0).Stretch(1.25f).Add(Foxes.RedFox(), SideColors.Blue, "greet", 0.2f);
        uint[] confetti = [0xffe27a, 0x7fd0ff, 0xff9ec8, 0x9dff9a, 0xffffff];
        // Colours go round in turn, 18 pieces of each, and the multiples of i give neighbouring
        // pieces different angles.
        for (int i = 0; i < 90; i++)
            b.Paint(confetti[i % confetti.Length], 0.4f).At(b.Between(-8, 8), b.Between(1.6f, 6.4f), b.Between(-4.5f, -1)).Turn(i * 50, i * 31, i * 40).Box(0.13f, 0.07f, 0.02f, 0);
        return b;
    }

    /// <summary>Who is new floats in the middle, and the others have come to look.</summary>
    public static ShapeBuilder News()
    {
        ShapeBuilder b = Valley();
        // Only the width and depth are stretched, which leaves the height alone; the jellyfish
        // above relies on that with its 0.42.
        b.At(0, 0, -3.4f).Turn(0, 180, 0).Stretch(1.1f, 1, 1.1f).Add(Figure.Still(Stands.Dais()), SideColors.Neutral);
        b.At(0, 0.42f, -3.4f).Turn(0, 188, 0).Stretch(2.3f).Add(Floaters.Jellyfish(), SideColors.Neutral, "greet", 0.3f);
        (Figure Figure, string Clip, float Moment, float X, float Z)[] guests =
        [
            (Supports.Healer(), "greet", 0.72f, -2.8f, -3.1f), (Vanguards.Knight(), "greet", 0.28f, 2.8f, -3.1f), (Marksmen.Ranger(), "win", 0.5f, -4.6f, -3.5f),
            (Mages.Wizard(), "skill2", 0.42f, 4.6f, -3.5f), (Drummers.Badger(), "win", 0.5f, -6.4f, -2.9f), (Guardians.Bull(), "greet", 0.4f, 6.4f, -2.9f),
        ];
        // Clip and moment choose the pose. The three guests who greet are caught at different
        // moments, so they do not look like copies.
        foreach ((Figure figure, string clip, float moment, float x, float z) in guests)
            b.At(x, 0, z).Turn(0, 180 - x * 5, 0).Add(figure, SideColors.Blue, clip, moment);
        b.At(-1.75f, 0, -4.7f).Turn(0, 200, 0).Add(Foxes.RedFox(), SideColors.Blue, "idle", 0.2f);
        b.At(1.8f, 0, -4.7f).Turn(0, 160, 0).Add(Rodents.Popcorn(), SideColors.Blue, "greet", 0.15f);
        return b;
    }

    /// <summary>
    /// The middle of the stream at z. Sand, water, trees and rocks all ask here, so a new curve
    /// moves them together. At z 5 it is about 1.6.
    /// </summary>
    private static float StreamAt(float z) => 0.3f * z + 0.7f * MathF.Sin(z * 0.6f);

    /// <summary>
    /// One square for each unit, so 16 by 11 gives 32 x 22 = 704 quads. Noise mixes the two colours
    /// separately for each square.
    /// </summary>
    private static void Ground(ShapeBuilder b, int halfWidth, int halfDepth, uint light, uint dark)
    {
        for (int x = -halfWidth; x < halfWidth; x++)
            for (int z = -halfDepth; z < halfDepth; z++)
            {
                b.Paint(Vector3.Lerp(Palette.Rgb(light), Palette.Rgb(dark), Noise.At(new Vector2(x, z), 3)));
                // The corners go round in the same order as in Band and in the arena's tiles, so
                // that all of them face the same way.
                b.Quad(new Vector3(x, 0, z), new Vector3(x, 0, z + 1), new Vector3(x + 1, 0, z + 1), new Vector3(x + 1, 0, z));
            }
    }

    /// <summary>A stream or path along z.</summary>
    private static void Band(ShapeBuilder b, uint color, int half, float halfWidth, float height, Func<float, float> middle)
    {
        b.Paint(color);
        for (int z = -half; z < half; z++)
        {
            // The far end of one piece is the near end of the next, which leaves no gaps. The
            // width is measured along x, so a slanting stretch looks a little narrower.
            float near = middle(z), far = middle(z + 1);
            b.Quad(new Vector3(near - halfWidth, height, z), new Vector3(far - halfWidth, height, z + 1),
                new Vector3(far + halfWidth, height, z + 1), new Vector3(near + halfWidth, height, z));
        }
    }
}
