using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// The still part of a map in square pieces, which are skipped when they lie outside the view. The corners of the
/// ground's grid are drawn onto the edges between surfaces, so that paths and banks get clean outlines.
/// </summary>
public sealed class GroundPieces(float size = 10)
{
    private readonly Dictionary<(int Column, int Row), ShapeBuilder> _builders = [];
    private readonly List<(Vector2 Middle, float Radius)> _dark = [];

    /// <summary>What stands at a place belongs to the piece that lies there.</summary>
    public ShapeBuilder At(float x, float z)
    {
        (int, int) key = ((int)MathF.Floor(x / size), (int)MathF.Floor(z / size));
        if (_builders.TryGetValue(key, out ShapeBuilder? builder)) return builder;
        return _builders[key] = new ShapeBuilder(key.Item1 * 1009 + key.Item2);
    }

    public ShapeBuilder At(Vector2 place) => At(place.X, place.Y);

    public Mesh[] Build() => [.. _builders.Values.SelectMany(builder => builder.BuildApart(Land.CoverHeight))];

    /// <summary>Roots what stands there: in low quality nothing throws a shadow. For ground that is laid later.</summary>
    public void Darken(Vector2 place, float radius) => _dark.Add((place, radius));

    /// <summary>Covers the middle of the world with ground, except where <paramref name="isThere"/> says no.</summary>
    public void Cover(Terrain terrain, float halfWidth, float halfHeight, Func<Vector2, bool> isThere)
    {
        int columns = (int)(halfWidth * 2), rows = (int)(halfHeight * 2);
        Vector3[,] corners = new Vector3[columns + 1, rows + 1];
        float[,] light = new float[columns + 1, rows + 1];
        Parallel.For(0, columns + 1, column =>
        {
            for (int row = 0; row <= rows; row++)
            {
                corners[column, row] = Corner(terrain, new Vector2(column - halfWidth, row - halfHeight));
                light[column, row] = LightAt(Flat(corners[column, row]));
            }
        });
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
            {
                (Place a, Place b, Place c, Place d) = (At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
                if (!isThere(Flat(a.At + c.At) / 2)) continue;
                // Split along the diagonal that follows an edge.
                if (OffEdge(terrain, a.At) + OffEdge(terrain, c.At) <= OffEdge(terrain, b.At) + OffEdge(terrain, d.At))
                {
                    Face(terrain, a, b, c);
                    Face(terrain, a, c, d);
                }
                else
                {
                    Face(terrain, a, b, d);
                    Face(terrain, b, c, d);
                }
            }

        Place At(int column, int row) => new(corners[column, row], light[column, row]);
    }

    /// <summary>A corner of the ground, and how much light reaches it.</summary>
    private readonly record struct Place(Vector3 At, float Light);

    private float LightAt(Vector2 place)
    {
        const float darkest = 0.62f;
        float light = 1;
        foreach ((Vector2 middle, float radius) in _dark)
        {
            float way = Vector2.DistanceSquared(place, middle) / (radius * radius);
            if (way < 1) light = MathF.Min(light, float.Lerp(darkest, 1, Noise.Smooth(way)));
        }
        return light;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    private static float OffEdge(Terrain terrain, Vector3 place) => MathF.Min(1, MathF.Abs(terrain.EdgeAt(Flat(place))));

    private static Vector3 Corner(Terrain terrain, Vector2 place)
    {
        const float step = 0.05f;
        place += new Vector2(Noise.Spot(place.X, place.Y) - 0.5f, Noise.Spot(place.Y + 71, place.X) - 0.5f) * 0.4f;
        for (int i = 0; i < 2; i++)
        {
            float way = terrain.EdgeAt(place);
            if (MathF.Abs(way) > 0.6f) break;
            Vector2 slope = new Vector2(terrain.EdgeAt(place + new Vector2(step, 0)) - way, terrain.EdgeAt(place + new Vector2(0, step)) - way) / step;
            if (slope.LengthSquared() is > 0.3f and < 3) place -= slope * way / slope.LengthSquared();
        }
        return new Vector3(place.X, terrain.HeightAt(place), place.Y);
    }

    private void Face(Terrain terrain, Place a, Place b, Place c)
    {
        Vector2 middle = Flat(a.At + b.At + c.At) / 3;
        Surface surface = terrain.At(middle);
        Vector3 color = surface.Color(middle);
        At(middle).NoShade().Paint(Vector3.One).Triangle(Tinted(a), Tinted(b), Tinted(c));

        (Vector3, Vector3) Tinted(Place place) => (place.At, (surface.IsSoft ? surface.Color(Flat(place.At)) : color) * place.Light);
    }
}
