using System.Numerics;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What a painted picture shows, and from where. Lengths are metres, angles degrees.</summary>
internal sealed record Portrait(params IReadOnlyList<Actor> Actors)
{
    /// <summary>What does not move.</summary>
    public IReadOnlyList<Mesh> Land { get; init; } = [];

    public Vector3 LookAt { get; init; } = new(0, 1, 0);
    public float Distance { get; init; } = 6;

    /// <summary>How much higher than what he looks at the viewer stands.</summary>
    public float Lift { get; init; } = 0.5f;

    /// <summary>The vertical angle of the view.</summary>
    public float View { get; init; } = 24;

    /// <summary>How much of the daylight there is: 1 is day.</summary>
    public Vector3 Daylight { get; init; } = Vector3.One;

    public IReadOnlyList<Lamp> Lamps { get; init; } = [];

    /// <summary>The colour that things take when they are far away, and from where on they have it wholly.</summary>
    public (Vector3 Color, float Ends)? Haze { get; init; }

    /// <summary>So many metres from the lower edge of the picture to the upper one.</summary>
    public Portrait Showing(float height) => this with { View = 2 * MathF.Atan(height / 2 / Distance) * Angles.ToDegrees };

    /// <summary>Looked at from a little above, so that the first actor just fills a square picture.</summary>
    public Portrait Filling(float lift)
    {
        const float edge = 1.12f;
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (WorldVertex vertex in Actors[0].Figure.Build().Mesh.Vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        Vector3 size = max - min, middle = (min + max) / 2;
        float extent = MathF.Max(size.X, size.Y * 0.95f + size.Z * lift / Distance) * edge;
        // He has turned round to be seen from ahead.
        return (this with { LookAt = new Vector3(-middle.X, middle.Y, -middle.Z), Lift = lift }).Showing(extent);
    }
}
