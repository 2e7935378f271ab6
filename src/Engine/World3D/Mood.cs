using System.Numerics;

namespace Valley.Engine;

/// <summary>The light of a place. It decides the mood more than any colour of the ground.</summary>
public sealed record Mood
{
    /// <summary>For single models, in windows and pictures.</summary>
    public static readonly Mood Studio = new();

    /// <summary>The direction to the sun. It stands behind the viewer's shoulder: faces are bright below their hats, but eyes don't gleam.</summary>
    public Vector3 Sun { get; init; } = Vector3.Normalize(new Vector3(-0.6f, 0.9f, -0.75f));

    public Vector3 SunLight { get; init; } = new(2.3f, 2.0f, 1.52f);
    public Vector3 Sky { get; init; } = new(0.42f, 0.54f, 0.76f);
    public Vector3 Ground { get; init; } = new(0.4f, 0.35f, 0.38f);
    public Vector3 Background { get; init; } = new(0.3f, 0.5f, 0.7f);
    public Vector3 ShallowWater { get; init; } = new(0.10f, 0.50f, 0.60f);
    public Vector3 DeepWater { get; init; } = new(0.03f, 0.22f, 0.42f);

    /// <summary>How much darker the corners of the picture are, in full quality.</summary>
    public float DarkCorners { get; init; } = 0.35f;
}
