/*
 * Sets up a group picture in two halves that must fit together: Cast says who stands where, in
 * which moment of which clip, and Land builds the ground, wall, woods and mountains round them.
 * Both use the same heights, Foot before the wall and WallTop on it, so changing one of these
 * moves figures and ground together. The viewer looks from -z, so a smaller z is nearer.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// Heroes and pets of the valley before and on an old wall. The picture is cut into pieces: four above, three below, and
/// in each stands somebody who is whole.
/// </summary>
public static class GroupPicture
{
    /// <summary>
    /// Distance is how far the viewer is from z = 0. Stand uses it to undo perspective, so that x
    /// can be given as it appears: 6.7 on the wall becomes 6.7 * 27.1 / 26 = 6.98, and 7.2 before
    /// it becomes 7.2 * 22.6 / 26 = 6.26.
    /// </summary>
    public const float Distance = 26, Lift = 3.4f;

    /// <summary>What the picture shows, and what lies in its middle.</summary>
    public const float Wide = 18.1f, Middle = 3.5f;

    private const float Foot = 0.72f, WallTop = 3.66f, Behind = 1.1f, Ahead = -3.4f;

    public static Actor[] Cast() =>
    [
        Above(-6.7f, Marksmen.Ranger(), "win", 0.5f, 8), Above(-2.27f, Supports.Healer(), "greet", 0.72f, 4),
        Above(2.2f, Mages.Wizard(), "skill2", 0.42f, -4), Above(6.7f, Guardians.Bull(), "greet", 0.4f, -10),
        Below(-6.8f, Drummers.Badger(), "win", 0.5f, 10), Below(-4.9f, Turtles.GoldenShell(), "idle", 0.2f, -24),
        Below(-0.75f, Vanguards.Knight(), "greet", 0.28f, 6), Below(1.4f, Foxes.RedFox(), "idle", 0.2f, -30),
        Below(5.1f, Assassins.Cat(), "attack", 0.45f, -14), Below(7.2f, Toads.VioletToad(), "greet", 0.2f, -20),
    ];

    public static Mesh[] Land()
    {
        // Each part draws from a builder of its own, so another stone in the wall does not
        // rearrange the trees.
        ShapeBuilder land = new(21), wall = new(22), woods = new(23), far = new(24);
        Ground(land);
        Wall(wall);
        Woods(woods);
        Mountains(far);
        return [land.Build(), wall.Build(), woods.Build(), far.Build()];
    }

    private static Actor Above(float x, Figure figure, string clip, float moment, float turn) => Stand(x, WallTop, Behind, figure, clip, moment, turn);

    private static Actor Below(float x, Figure figure, string clip, float moment, float turn) => Stand(x, Foot, Ahead, figure, clip, moment, turn);

    /// <param name="x">As it is seen.</param>
    private static Actor Stand(float x, float y, float z, Figure figure, string clip, float moment, float turn) =>
        new(figure, clip, moment, turn) { Place = new Vector3(x * (Distance + z) / Distance, y, z), Side = SideColors.Blue };

    private static void Ground(ShapeBuilder b)
    {
        for (int x = -14; x < 14; x++)
            for (int z = -6; z < 14; z++)
            {
                bool isBehind = z >= 0;
                // The ground jumps from Foot to WallTop at z = 0 without a side face; Wall has to
                // cover that step. The 0.02 keeps the grass out of the plane of the wall's top,
                // where the two would flicker.
                float height = isBehind ? WallTop - 0.02f : Foot, tone = 0.94f + 0.12f * Noise.Spot(x, z);
                uint color = Noise.At(new Vector2(x, z), 3) > 0.5f ? 0x6fb94au : 0x5da83fu;
                b.Paint(Palette.Rgb(color) * tone).Quad(new Vector3(x, height, z), new Vector3(x, height, z + 1), new Vector3(x + 1, height, z + 1), new Vector3(x + 1, height, z));
            }
        for (int i = 0; i < 90; i++)
            Scenery.Slab(b, new Vector3(b.Between(-11, 11), Foot, b.Between(-4.1f, -0.5f)), b.Between(0.5f, 0.9f), Palette.Rgb(b.Pick(0xe0c898u, 0xd2b684u, 0xeed8acu)));
        for (int i = 0; i < 60; i++)
            Scenery.Flower(b, new Vector3(b.Between(-11, 11), i % 2 == 0 ? WallTop : Foot, i % 2 == 0 ? b.Between(0.3f, 0.8f) : b.Between(-1, -0.6f)), b.Pick(0xffffffu, 0xffd24au, 0xff9ac0u));
    }

    /// <summary>Warm stones in rows, each a little different, with grass that hangs over the edge.</summary>
    private static void Wall(ShapeBuilder b)
    {
        const int rows = 5;
        // Five rows of 0.732 fill the height from 0 to WallTop exactly. The lowest row ends just
        // above Foot, so it is almost wholly buried.
        const float high = WallTop / rows;
        // The shading stays on for what is built next, so NoShade has to follow the stones, or the
        // block, banners and grass would get it too.
        b.Shade(Foot, 1.8f, 0.72f);
        for (int row = 0; row < rows; row++)
            for (int i = -9; i <= 9; i++)
            {
                // Odd rows move by half a stone, so that joints do not line up: stone 0 of row 1
                // lies at x = 0.68.
                float wide = 1.36f, x = (i + row % 2 * 0.5f) * wide;
                b.Paint(Palette.Rgb(b.Pick(0xcbab8cu, 0xc4a284u, 0xd2b496u)) * b.Between(0.96f, 1.03f)).At(x, (row + 0.5f) * high, 0.1f + b.Between(-0.05f, 0.05f))
                    .Box(wide - 0.05f, high - 0.05f, 0.6f, 0.07f);
            }
        b.NoShade();
        // Fills the joints, 0.05 wide, through which one could otherwise see behind the wall.
        b.Paint(0x9a7a62).At(0, WallTop / 2, 0.3f).Box(30, WallTop, 0.6f, 0);
        foreach (float x in (float[])[-4.6f, 1.4f, 7.3f]) Banner(b, x);
        for (int i = 0; i < 64; i++)
        {
            float x = -11.4f + i * 0.36f;
            // The turn by 180 puts the tuft upside down, so its point hangs 0.25 to 0.75 below the
            // edge.
            b.Paint(b.Pick(0x8fd65au, 0x74c04au, 0x5dab42u)).At(x, WallTop + 0.02f, -0.22f).Turn(b.Between(-12, 12), b.Between(0, 90), 180)
                .Lathe(4, (0.2f, -0.06f), (0.16f, 0.1f), (0, b.Between(0.25f, 0.75f)));
        }
    }

    /// <summary>Cloth of the valley, with its star.</summary>
    private static void Banner(ShapeBuilder b, float x)
    {
        b.Paint(Palette.Gold).At(x, 3.02f, -0.34f).Turn(0, 0, 90).Lathe(8, (0, -0.62f), (0.07f, -0.62f), (0.07f, 0.62f), (0, 0.62f));
        // Turned round to face the viewer; the star below lies 0.06 nearer, or the cloth would
        // hide it.
        b.Paint(0x8a4fd0).At(x, 2, -0.32f).Turn(0, 180, 0).Plate(0.06f, 0, (-0.5f, 1), (-0.5f, -0.7f), (0, -1.1f), (0.5f, -0.7f), (0.5f, 1));
        b.Paint(0xffd25a, 0.3f).At(x, 2.15f, -0.38f).Turn(0, 180, 0).Star(5, 0.3f, 0.14f, 0.05f, 0.5f);
    }

    private static void Woods(ShapeBuilder b)
    {
        for (int i = 0; i < 40; i++)
        {
            float x = -15 + i * 0.76f, z = b.Between(6, 13);
            Vector3 at = new(x, WallTop, z);
            if (i % 5 < 2) Scenery.Spruce(b, at, b.Between(0.75f, 1.05f));
            else Scenery.RoundTree(b, at, b.Between(0.75f, 1), b.Pick(Scenery.Meadow, Scenery.Blossom, Scenery.Meadow, Scenery.Dusk));
        }
    }

    private static void Mountains(ShapeBuilder b)
    {
        for (int i = 0; i < 9; i++)
        {
            float x = -24 + i * 6 + b.Between(-1.5f, 1.5f), wide = b.Between(4.5f, 6.5f), high = b.Between(5.5f, 7.5f);
            b.Paint(Vector3.Lerp(Palette.Rgb(0x5f8ed8), Palette.Rgb(0x7aa4e4), b.Between(0, 1)), 0.3f).At(x, WallTop - 3.4f, 32).Turn(0, b.Between(0, 90), 0)
                .Lathe(6, (wide, -8), (wide * 0.6f, high * 0.4f), (wide * 0.22f, high * 0.78f));
            // The snow starts a little below the open top of the rock, at 0.75 of the height
            // instead of 0.78, and a little wider, so that it closes the peak.
            b.Paint(0xf2f7ff, 0.5f).At(x, WallTop - 3.4f, 32).Turn(0, b.Between(0, 90), 0).Lathe(6, (wide * 0.26f, high * 0.75f), (0, high));
        }
    }
}
