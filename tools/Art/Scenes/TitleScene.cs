using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The valley on a bright morning, as it greets everybody who starts the game. The viewer looks ahead from near the ground.</summary>
public static class TitleScene
{
    private const float PathMiddle = 3.6f, PathHalf = 2.1f, HillsBegin = 11;
    private const int HalfWidth = 26, Depth = 34;

    public static Mesh[] Land()
    {
        ShapeBuilder ground = new(5), woods = new(8), details = new(3);
        for (int x = -HalfWidth; x < HalfWidth; x++)
            for (int z = -5; z < Depth; z++)
            {
                Face(ground, x, z, x, z + 1, x + 1, z + 1);
                Face(ground, x, z, x + 1, z + 1, x + 1, z);
            }
        PlantWoods(woods);
        Strew(details);
        return [ground.Build(), woods.Build(), details.Build()];
    }

    public static Actor[] Heroes() =>
    [
        new(Mages.Wizard(), "skill2", 0.42f, 14) { Place = new Vector3(-4.1f, 0, 2.9f), Side = SideColors.Blue },
        new(Vanguards.Knight(), "idle", 0.3f, -8) { Place = new Vector3(-1.55f, 0, 2.3f), Side = SideColors.Blue },
        new(Marksmen.Ranger(), "idle", 0.6f, -20) { Place = new Vector3(0.9f, 0, 3f), Side = SideColors.Blue },
        new(Foxes.RedFox(), "idle", 0.2f, -30) { Place = new Vector3(-0.25f, 0, 0.9f), Side = SideColors.Blue },
        new(Toads.VioletToad(), "idle", 0.4f, 24) { Place = new Vector3(-3.5f, 0, 0.8f), Side = SideColors.Blue },
        new(Monsters.Golem(), "idle", 0.3f, -24) { Place = new Vector3(4.4f, 0, 8f) },
    ];

    private static float HeightAt(float x, float z)
    {
        float hills = Noise.Smooth((z - HillsBegin) / 7) * (2.6f + Noise.At(new Vector2(x, z), 6, 3) * 2.4f);
        return hills + (OnPath(x, z) ? -0.06f : Noise.At(new Vector2(x, z), 2.5f, 9) * 0.12f);
    }

    private static bool OnPath(float x, float z) => MathF.Abs(z - PathMiddle - MathF.Sin(x * 0.35f) * 0.5f) < PathHalf;

    private static Vector3 Corner(float x, float z)
    {
        Vector2 off = new Vector2(Noise.Spot(x, z), Noise.Spot(z + 40, x)) * 0.5f - new Vector2(0.25f);
        return new Vector3(x + off.X, HeightAt(x, z), z + off.Y);
    }

    private static void Face(ShapeBuilder b, float ax, float az, float bx, float bz, float cx, float cz)
    {
        float x = (ax + bx + cx) / 3, z = (az + bz + cz) / 3, tone = 0.9f + Noise.Spot(x * 3, z * 3) * 0.2f;
        uint color = OnPath(x, z) ? 0xc49648u : z is > HillsBegin + 1 and < HillsBegin + 4 ? 0x94836cu : Noise.At(new Vector2(x, z), 4) > 0.5f ? 0x63ab38u : 0x529c34u;
        b.Paint(Palette.Rgb(color) * tone).Triangle(Corner(ax, az), Corner(bx, bz), Corner(cx, cz));
    }

    private static void PlantWoods(ShapeBuilder b)
    {
        uint[][] leaves = [Scenery.Meadow, Scenery.Blossom, Scenery.Meadow, Scenery.Blossom];
        for (int i = 0; i < 58; i++)
        {
            float x = -24 + i * 0.84f + b.Between(-0.5f, 0.5f), z = b.Between(9.2f, 27);
            // The middle stays open, so that heads stand against the sky.
            if (MathF.Abs(x) < 5 && z < 15) z += 9;
            Vector3 at = new(x, HeightAt(x, z), z);
            if (i % 3 == 0) Scenery.Spruce(b, at, b.Between(1.3f, 2));
            else Scenery.RoundTree(b, at, b.Between(1.1f, 1.6f), leaves[i % leaves.Length]);
        }
    }

    private static void Strew(ShapeBuilder b)
    {
        for (int i = 0; i < 26; i++)
            Scenery.Slab(b, new Vector3(-11 + i * 0.88f, 0.02f, PathMiddle + b.Between(-1.5f, 1.5f)), b.Between(0.3f, 0.5f), Palette.Rgb(0xe0c080));
        for (int i = 0; i < 90; i++)
        {
            float x = b.Between(-13, 13), z = i % 3 == 0 ? b.Between(-1.2f, 1) : b.Between(6, 10.5f);
            Vector3 at = new(x, HeightAt(x, z), z);
            if (i % 4 == 0) Scenery.Flower(b, at, b.Pick(0xffffffu, 0xf49ab8u, 0xffe07au));
            else Scenery.Tuft(b, at, 0xa6dc58, 0x5fa83c);
        }
        for (int i = 0; i < 9; i++) Scenery.Rock(b, new Vector3(b.Between(-12, 12), 0, b.Between(6.4f, 10)), b.Between(0.4f, 1));
        Scenery.Bush(b, 7.4f, 7.2f, 2.6f, 1.2f);
        Scenery.Bush(b, -7.6f, 7.6f, 2.2f, 1.2f);
        Scenery.Cloud(b, new Vector3(6, 10.8f, 30), 1.5f, 0xffffff, 0.9f);
        Scenery.Cloud(b, new Vector3(-8, 11.6f, 31), 1.9f, 0xffffff, 0.9f);
        Scenery.Cloud(b, new Vector3(17, 11.9f, 32), 2.1f, 0xffffff, 0.9f);
    }
}
