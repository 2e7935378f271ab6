using System.Numerics;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>How a model is looked at for its picture. Lengths are metres, angles degrees.</summary>
/// <param name="Turn">The model's own turn; 0 looks at the viewer.</param>
internal sealed record Portrait(Figure Figure, string Clip = "idle", float Moment = 0.2f, float Turn = -24)
{
    public Vector3 LookAt { get; init; } = new(0, 1, 0);
    public float Distance { get; init; } = 6;
    public float Lift { get; init; } = 0.5f;

    /// <summary>The vertical angle of the view.</summary>
    public float View { get; init; } = 24;

    public Color Side { get; init; } = SideColors.Neutral;

    /// <summary>Looked at from a little above, so that the whole figure just fills a square picture.</summary>
    public Portrait Filling(float lift)
    {
        const float edge = 1.12f;
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (WorldVertex vertex in Figure.Build().Mesh.Vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        Vector3 size = max - min, middle = (min + max) / 2;
        float extent = MathF.Max(size.X, size.Y * 0.95f + size.Z * lift / Distance) * edge;
        // The model has turned round to be seen from ahead.
        return this with { LookAt = new Vector3(-middle.X, middle.Y, -middle.Z), Lift = lift, View = 2 * MathF.Atan(extent / 2 / Distance) * Angles.ToDegrees };
    }
}
