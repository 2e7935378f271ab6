using System.Numerics;

namespace Valley.Engine;

/// <summary>Scales a root canvas so that it keeps its reference size whatever the window's size is.</summary>
public sealed class CanvasScaler : Behaviour
{
    public Vector2 Reference { get; set; } = new(1920, 1080);

    /// <summary>0 keeps the reference width, 1 the height.</summary>
    public float Match { get; set; } = 0.5f;

    /// <summary>Pixels for one unit of the canvas.</summary>
    public float FactorFor(Vector2 pixels) => !Enabled ? 1
        : MathF.Pow(pixels.X / Reference.X, 1 - Match) * MathF.Pow(pixels.Y / Reference.Y, Match);
}
