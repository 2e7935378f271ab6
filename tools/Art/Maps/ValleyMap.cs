using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// Three against three: a green island on a bright morning, parted by a shallow stream. Blue woods of spruce on one
/// side, golden autumn on the other, so that everybody knows where he is.
/// </summary>
public sealed partial class ValleyMap
{
    private const float HalfWidth = 75, HalfHeight = 50, WaterLevel = -0.05f;

    private static readonly Vector2[] _middleLane = [new(-58, 0), new(58, 0)];

    private static readonly Vector2[] _sideLane = [new(-58, 4), new(-47, 15), new(-36, 20), new(36, 20), new(47, 15), new(58, 4)];

    private static readonly Vector2[][] _trails =
    [
        [new(-36, 20), new(-42, 29), new(-40, 38)], [new(-20, 20), new(-20, 32)], [new(-36, 20), new(-50, 22), new(-64, 22), new(-66, 8)],
        [new(-10, 20), new(-10, 30), new(0, 27)], [new(-30, 0), new(-30, 20)], [new(-36, -20), new(-42, -29), new(-40, -38)],
        [new(-20, -20), new(-20, -32)], [new(-36, -20), new(-50, -22), new(-66, -8)], [new(-30, 0), new(-30, -20)], [new(-12, -20), new(-12, 20)],
    ];

    private readonly MapPlan _plan;
    private readonly MapSite[] _groves, _towers, _bases;
    private readonly GroundPieces _pieces = new();
    private readonly Random _random = new(11);
    private readonly Terrain _terrain;

    private ValleyMap(MapPlan plan)
    {
        _plan = plan;
        _groves = [.. plan.All("Grove")];
        _towers = [.. plan.All("EDefTower"), .. plan.All("EAtkTower")];
        _bases = [.. plan.All("EBase")];
        _terrain = new Terrain(HeightAt,
            new Surface(p => -5 - Shore(p), Sand),
            new Surface(Plazas, p => Vary(p, 0x7f8577, 0x747a70, 3)),
            new Surface(p => RoadEdge(p) + 0.3f + 0.9f * Noise.At(p, 2.3f, 51), Road),
            new Surface(RoadEdge, p => Vary(p, 0x8c7444, 0x74663c, 1.5f)),
            new Surface(Stream, _ => Palette.Rgb(0x4f8f8a)),
            new Surface(p => Stream(p) - 0.8f, p => Vary(p, 0xd9c58c, 0xc8b076, 2)),
            new Surface(Woods, p => Grass(p) * 0.74f),
            new Surface(_ => -1, TroddenGrass));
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
        map.DriveCarts();
        foreach (int s in Palette.Both) map.Furnish(s);
        map._pieces.Cover(map._terrain, 102, 76, p => Shore(p) < 4);
        return new Land(new Mood(), map._pieces.Build(), map.Water());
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
    private static float RoadEdge(Vector2 p) => Lanes(p) + (Noise.At(p, 2.9f, 44) - 0.42f) * 1.7f;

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

    /// <summary>Lanes and the middle cross it on dams.</summary>
    private float Stream(Vector2 p)
    {
        float bay = 2.4f * Noise.At(p, 3.4f, 27);
        return Outline.RoundedMax(MathF.Abs(p.X - Brook(p.Y)) * 0.93f - 1.6f - Noise.At(p, 6, 4) - bay,
            2.2f - 0.6f * bay - MathF.Min(Lanes(p), Plazas(p)), 1.6f);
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

    private float HeightAt(Vector2 p)
    {
        float stream = Stream(p), shore = Shore(p), rim = Rim(p);
        float height = stream < 0.9f ? -0.4f * Noise.Smooth(0.9f - stream) : 0;
        height -= 1.6f * Noise.Smooth((shore + 3) / 5);
        if (rim > -1 && shore < -5)
            height += (0.3f + 0.9f * Noise.At(p, 6, 3)) * Noise.Smooth((rim + 1) / 4) * Noise.Smooth((-shore - 5) / 4) * Noise.Smooth((stream - 1) / 2);
        return height + 0.45f * Noise.Smooth(-Woods(p) / 1.2f);
    }

    private static Vector3 Vary(Vector2 p, uint one, uint other, float scale) =>
        Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale));

    /// <summary>Sand that is darker where the carts drive: two ruts and what lies between them.</summary>
    private static Vector3 Road(Vector2 p)
    {
        float deep = -Lanes(p), rut = MathF.Max(0, 1 - MathF.Abs(deep - 1.7f) / 0.75f), middle = Noise.Smooth((deep - 1.4f) / 1.2f);
        Vector3 ground = Vector3.Lerp(Vary(p, 0xd8b474, 0xc69c5c, 4), Palette.Rgb(0xa8804a), rut * 0.5f + middle * 0.22f);
        return ground * Facet(p, 0.07f);
    }

    /// <summary>Each face a little lighter or darker than its neighbours.</summary>
    private static float Facet(Vector2 p, float depth) => 1 + (Noise.Spot(p.X * 3, p.Y * 3) - 0.5f) * depth * 2;

    /// <summary>Worn only in the middle, and not everywhere: without that it would be a strip that ends at a line.</summary>
    private static Vector3 TroddenGrass(Vector2 p)
    {
        // Each face looks a little beside itself: so the edge is no line along the grid.
        Vector2 near = p + new Vector2(Noise.Spot(p.X * 5, p.Y * 5) - 0.5f, Noise.Spot(p.Y * 5, p.X * 5) - 0.5f) * 1.6f;
        float worn = Noise.Smooth((0.6f - OfBothHalves(near, Trail)) / 2.2f) * Noise.Smooth(Noise.At(p, 6, 23) * 2.2f - 0.3f);
        return Vector3.Lerp(Grass(p), Vary(p, 0xc0aa62, 0xa89450, 2), 0.36f * worn);
    }

    private static Vector3 Sand(Vector2 p) => Vary(p, 0xe8d39a, 0xd9bd80, 4);

    /// <summary>Cool green by the blue base, warm green by the red one.</summary>
    private static Vector3 Grass(Vector2 p)
    {
        float warm = Noise.Smooth(0.5f + p.X / 60 + (Noise.At(p, 9, 6) - 0.5f) * 0.5f);
        Vector3 light = Vector3.Lerp(Palette.Rgb(0x62a95a), Palette.Rgb(0x8fb04a), warm);
        Vector3 dark = Vector3.Lerp(Palette.Rgb(0x41904f), Palette.Rgb(0x6e9a3e), warm);
        Vector3 grass = Vector3.Lerp(light, dark, Noise.Smooth(Noise.At(p, 8) * 1.6f - 0.3f) * 0.75f + Noise.At(p, 2.2f, 9) * 0.45f);
        // Clover in the hollows, and dry spots where the sun burns.
        grass = Vector3.Lerp(grass, Vector3.Lerp(Palette.Rgb(0x2f8560), Palette.Rgb(0x4f8a44), warm), 0.5f * Noise.Smooth(Noise.At(p, 4.5f, 31) * 3.2f - 1.9f));
        grass = Vector3.Lerp(grass, Vector3.Lerp(Palette.Rgb(0x9cc062), Palette.Rgb(0xc4bc5c), warm), 0.42f * Noise.Smooth(Noise.At(p, 3.6f, 37) * 3.2f - 2));
        // A little grey, so that whoever fights on it stands out.
        return Vector3.Lerp(grass, new Vector3(Vector3.Dot(grass, new Vector3(0.3f, 0.6f, 0.1f))), 0.23f) * Facet(p, 0.05f);
    }

    private Mesh[] Water()
    {
        GroundPieces pieces = new(50);
        for (float x = -130; x < 130; x += 2)
            for (float z = -100; z < 100; z += 2)
            {
                if (MathF.Max(MathF.Max(Bank(x, z), Bank(x + 2, z)), MathF.Max(Bank(x, z + 2), Bank(x + 2, z + 2))) < -2.4f) continue;
                for (int i = 0; i < 4; i++) pieces.At(x, z).Water(Bank, WaterLevel, x + i % 2, z + i / 2, 1);
            }
        return pieces.Build();

        float Bank(float x, float z)
        {
            Vector2 p = new(x, z);
            return MathF.Max(Shore(p) + 2.3f, 0.75f - Stream(p));
        }
    }
}
