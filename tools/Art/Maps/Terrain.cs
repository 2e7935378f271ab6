using System.Numerics;

namespace Valley.Art;

/// <summary>One kind of ground: where it lies (below 0 is inside, else the way to it) and its colour there.</summary>
public sealed record Surface(Func<Vector2, float> Way, Func<Vector2, Vector3> Color)
{
    /// <summary>Whether its colour runs on from face to face, instead of each having one of its own.</summary>
    public bool IsSoft { get; init; }
}

/// <summary>A stack of surfaces, of which the first that holds a place wins, and a height.</summary>
public sealed class Terrain(Func<Vector2, float> height, params Surface[] surfaces)
{
    public float HeightAt(Vector2 place) => height(place);

    /// <summary>The signed way to the nearest edge between two surfaces.</summary>
    public float EdgeAt(Vector2 place)
    {
        float nearest = float.MaxValue;
        foreach (Surface surface in surfaces)
        {
            float way = surface.Way(place);
            if (MathF.Abs(way) < MathF.Abs(nearest)) nearest = way;
            if (way < 0) break;
        }
        return nearest;
    }

    public Surface At(Vector2 place) => Array.Find(surfaces, surface => surface.Way(place) < 0) ?? surfaces[^1];
}
