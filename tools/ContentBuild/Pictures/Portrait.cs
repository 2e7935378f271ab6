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
}
