using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Shows a place of the world behind its window. What stands there keeps its place under the interface in every shape of
/// the screen, because the view grows and shrinks with the canvas.
/// </summary>
[Needs(typeof(Camera))]
public sealed class StageCamera : Behaviour
{
    private const float CanvasHeight = 1080;

    /// <summary>Metres. It lies behind the cameras of the interface.</summary>
    private static readonly Vector3 _place = new(0, 0, -300);

    private Camera? _camera;
    private float _baseAngle;

    /// <summary>How high the eye is above the ground, which the light and its shadows count on.</summary>
    public float Eye { get; set; } = 2.05f;

    protected override void OnEnabled() => Fit();

    protected override void OnUpdate() => Fit();

    /// <summary>The window is part of a canvas, whose measures are not metres.</summary>
    private void Fit()
    {
        if (_camera is null) (_camera, _baseAngle) = (Need<Camera>(), Need<Camera>().FieldOfView);
        if (Node.Parent is not { } window) return;
        Node.LocalScale = Vector3.One / window.LossyScale;
        Node.Position = _place + new Vector3(0, Eye, 0);
        if (Canvas.Of(Node)?.Root.Node.Rect is not { } canvas) return;
        float slope = MathF.Tan(_baseAngle / 2 * Angles.ToRadians) * canvas.Height / CanvasHeight;
        _camera.FieldOfView = 2 * MathF.Atan(slope) * Angles.ToDegrees;
    }
}
