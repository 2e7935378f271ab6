using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// Three against three: a green island on a bright morning, parted by a shallow stream. Blue woods of spruce on one
/// side, golden autumn on the other, so that everybody knows where he is.
/// </summary>
public sealed partial class ValleyMap
{
    private const float HalfWidth = 60, HalfHeight = 40, WaterLevel = -0.05f;

    /// <summary>How far the ground around a grove reaches into the stream.</summary>
    private const float IsletShore = 1.3f;

    private static readonly Vector2[] _middleLane = [new(-43, 0), new(43, 0)];

    private static readonly Vector2[] _sideLane = [new(-43, 4), new(-34, 12), new(-25, 16), new(25, 16), new(34, 12), new(43, 4)];

    private static readonly Vector2[][] _trails =
    [
        [new(-25, 16), new(-30, 23), new(-29, 31)], [new(-14, 16), new(-14, 27)], [new(-25, 16), new(-36, 19), new(-49, 22), new(-51, 8)],
        [new(-7, 16), new(-7, 25), new(0, 22)], [new(-22, 0), new(-22, 16)], [new(-25, -16), new(-30, -23), new(-29, -31)],
        [new(-14, -16), new(-14, -27)], [new(-25, -16), new(-36, -19), new(-51, -8)], [new(-22, 0), new(-22, -16)], [new(-9, -16), new(-9, 16)],
    ];

    private static readonly Mood _morning = new()
    {
        SunLight = new Vector3(2.4f, 2.06f, 1.5f),
        Sky = new Vector3(0.42f, 0.54f, 0.74f),
        DarkCorners = 0.2f,
    };

    private readonly MapPlan _plan;
    private readonly MapSite[] _groves, _towers, _bases;
    private readonly GroundPieces _pieces = new();
    private readonly Random _random = new(11);
    private readonly Terrain _terrain;

    private ValleyMap(MapPlan plan)
    {
        _plan = plan;
        _groves = [.. plan.All(GroundCover.Grove)];
        _towers = [.. plan.All(ETileType.EDefTower), .. plan.All(ETileType.EAtkTower)];
        _bases = [.. plan.All(ETileType.EBase)];
        _terrain = new Terrain(HeightAt,
            new Surface(p => -5 - Shore(p), Sand) { IsSoft = true },
            new Surface(Plazas, p => Vary(p, 0x7f8577, 0x747a70, 3)),
            new Surface(RoadEdge, Road) { IsSoft = true },
            new Surface(p => Stream(p) - 0.8f, Bed) { IsSoft = true },
            new Surface(_ => -1, Meadow) { IsSoft = true });
    }

    public static Land Build(MapPlan plan)
    {
        ValleyMap map = new(plan);
        foreach (int s in Palette.Both)
            for (int i = 0; i < map._groves.Length; i++) map.FillGrove(map._groves[i].Place * s, map._groves[i].Radius, i + (s < 0 ? 3 : 0));
        map.CloseBorder();
        map.Strew();
        map.AdornMeadows();
        map.LayStones();
        map.EdgeLanes();
        map.PaveLanes();
        foreach (int s in Palette.Both) map.Furnish(s);
        map._pieces.Cover(map._terrain, 87, 66, p => Shore(p) < 4);
        return new Land(_morning, map._pieces.Build(), map.Water());
    }

    // Each of these is the way to something; below 0 lies inside.

    private static float OfBothHalves(Vector2 p, Func<Vector2, float> way) => MathF.Min(way(p), way(-p));

    private static float Shore(Vector2 p) =>
        Outline.Box(p, 0, 0, HalfWidth + 9, HalfHeight + 8, 12) - 9 * MathF.Pow(Noise.At(p, 17, 5), 1.5f);

    private static float Lanes(Vector2 p)
    {
        float wobble = (Noise.At(p, 5, 2) - 0.5f) * 1.1f;
        return MathF.Min(Outline.Path(p, 3.3f, _middleLane), OfBothHalves(p, q => Outline.Path(q, 2.9f, _sideLane))) + wobble;
    }

    /// <summary>Grass grows into the road wherever no cart has driven for a while.</summary>
    private static float RoadEdge(Vector2 p) => Lanes(p) + (Noise.At(p, 3.8f, 44) - 0.42f) * 1.5f + (Noise.At(p, 8, 33) - 0.4f) * 1.5f;

    /// <summary>Nobody walks as straight as the plan: it wanders, and is narrow here and wide there.</summary>
    private static float Trail(Vector2 p)
    {
        float nearest = float.MaxValue;
        p += new Vector2(Noise.At(p, 5, 15) - 0.5f, Noise.At(p, 5, 19) - 0.5f) * 3.4f;
        foreach (Vector2[] trail in _trails) nearest = MathF.Min(nearest, Outline.Path(p, 1.1f, trail));
        return nearest + (Noise.At(p, 3, 8) - 0.5f) * 0.9f + (Noise.At(p, 1.1f, 4) - 0.5f) * 1.2f;
    }

    private float Plazas(Vector2 p) => MathF.Min(Outline.Disc(p, Vector2.Zero, 9.2f), OfBothHalves(p, q =>
    {
        float nearest = float.MaxValue;
        foreach (MapSite site in _bases) nearest = MathF.Min(nearest, Outline.Disc(q, site.Place, 8.5f));
        foreach (MapSite site in _towers) nearest = MathF.Min(nearest, Outline.Disc(q, site.Place, 2.9f));
        return nearest;
    }));

    /// <summary>Lanes and the middle cross it on dams, and what grows or stands in it has an islet.</summary>
    private float Stream(Vector2 p)
    {
        float bay = 2.4f * Noise.At(p, 3.4f, 27);
        float water = Outline.RoundedMax(MathF.Abs(p.X - Brook(p.Y)) * 0.93f - 1.6f - Noise.At(p, 6, 4) - bay,
            2.2f - 0.6f * bay - MathF.Min(Lanes(p), Plazas(p)), 4);
        return Outline.RoundedMax(water, IsletShore - Woods(p), 1);
    }

    /// <summary>The middle of the stream.</summary>
    private static float Brook(float z) => 0.34f * z + 3 * MathF.Sin(z * 0.16f);

    private float Woods(Vector2 p) => OfBothHalves(p, q =>
    {
        float nearest = 9;
        foreach (MapSite grove in _groves) nearest = MathF.Min(nearest, Outline.Disc(q, grove.Place, grove.Radius));
        return nearest;
    });

    private static float Rim(Vector2 p) => MathF.Max(MathF.Abs(p.X) - HalfWidth, MathF.Abs(p.Y) - HalfHeight);

    /// <summary>Where everybody may walk the stream is a ford: 1 there, 0 outside.</summary>
    private static float Ford(Vector2 p) => Noise.Smooth(-Rim(p) / 4);

    private float HeightAt(Vector2 p)
    {
        float stream = Stream(p), shore = Shore(p), rim = Rim(p);
        float height = stream < 0.9f ? -float.Lerp(0.4f, 0.08f, Ford(p)) * Noise.Smooth(0.9f - stream) : 0;
        height -= 1.6f * Noise.Smooth((shore + 3) / 5);
        if (rim > -1 && shore < -5)
            height += (0.3f + 0.9f * Noise.At(p, 6, 3)) * Noise.Smooth((rim + 1) / 4) * Noise.Smooth((-shore - 5) / 4) * Noise.Smooth((stream - 1) / 2);
        // Gentle hollows catch the light; whoever walks there still stands on the ground.
        float level = MathF.Min(MathF.Min(Plazas(p), stream - 6.5f), -shore - 8);
        height -= 0.13f * Noise.At(p, 1.6f, 77) * Noise.Smooth(level / 2);
        return height + 0.45f * Noise.Smooth(-Woods(p) / 1.2f);
    }

    private static Vector3 Vary(Vector2 p, uint one, uint other, float scale) =>
        Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale));

    /// <summary>Warm sand, earthy where the grass begins.</summary>
    private static Vector3 Road(Vector2 p)
    {
        float rim = 1 - Noise.Smooth(-RoadEdge(p) / 1.1f), worn = Noise.Smooth(Noise.At(p, 3.7f, 51) * 2.4f - 1.1f);
        Vector3 sand = Vector3.Lerp(Vary(p, 0xd8b076, 0xca9c60, 6), Palette.Rgb(0xac8048), worn * 0.6f);
        return Vector3.Lerp(sand, Palette.Rgb(0x7e5e34), rim * 0.85f);
    }

    /// <summary>Grass, darker below the trees, dry by the lanes and where people walk.</summary>
    private Vector3 Meadow(Vector2 p)
    {
        float worn = Noise.Smooth((0.6f - OfBothHalves(p, Trail)) / 2.2f) * Noise.Smooth(Noise.At(p, 6, 23) * 2.2f - 0.3f),
            rim = 1 - Noise.Smooth(RoadEdge(p) / 1.2f);
        Vector3 grass = Vector3.Lerp(Grass(p), Palette.Rgb(0xbcae5c), 0.36f * worn);
        return Vector3.Lerp(grass, Palette.Rgb(0x5c7a32), 0.6f * rim) * (1 - 0.28f * Noise.Smooth(0.5f - Woods(p)));
    }

    /// <summary>The sand of the bank runs out into the stream.</summary>
    private Vector3 Bed(Vector2 p) =>
        Vector3.Lerp(Vary(p, 0xd9c58c, 0xc8b076, 2), Vary(p, 0x8ccabc, 0x7ab4a6, 1.4f), Noise.Smooth((0.8f - Stream(p)) / 1.4f));

    private static Vector3 Sand(Vector2 p) => Vary(p, 0xe8d39a, 0xd9bd80, 4);

    /// <summary>Fresh green by the blue base, golden green by the red one. Its tone changes slowly: what fights on it stays clear.</summary>
    private static Vector3 Grass(Vector2 p)
    {
        float warm = Noise.Smooth(0.5f + p.X / 60 + (Noise.At(p, 9, 6) - 0.5f) * 0.5f),
            deep = Noise.Smooth(Noise.At(p, 8) * 1.8f - 0.4f) * 0.65f + Noise.At(p, 3, 9) * 0.4f;
        Vector3 light = Vector3.Lerp(Palette.Rgb(0x78ae54), Palette.Rgb(0x8cac4c), warm), dark = Vector3.Lerp(Palette.Rgb(0x478648), Palette.Rgb(0x668f3e), warm);
        return Vector3.Lerp(light, dark, deep);
    }

    private Mesh[] Water()
    {
        GroundPieces pieces = new(50);
        for (float x = -130; x < 130; x += 2)
            for (float z = -100; z < 100; z += 2)
            {
                if (MathF.Max(MathF.Max(Bank(x, z), Bank(x + 2, z)), MathF.Max(Bank(x, z + 2), Bank(x + 2, z + 2))) < -2.4f) continue;
                for (int i = 0; i < 4; i++) pieces.At(x, z).Water(At, x + i % 2, z + i / 2, 1);
            }
        return pieces.Build();

        // Who wades stands on the ground like everybody: so the water rises over his feet.
        (float Bank, float Clear, float Level) At(Vector2 p)
        {
            float bank = Bank(p.X, p.Y), ford = Ford(p);
            return (bank, ford, WaterLevel + 0.36f * ford * Noise.Smooth(bank));
        }

        float Bank(float x, float z)
        {
            Vector2 p = new(x, z);
            return MathF.Max(Shore(p) + 2.3f, 0.75f - Stream(p));
        }
    }
}
