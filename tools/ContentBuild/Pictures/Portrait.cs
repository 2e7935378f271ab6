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
}
