using System.Numerics;

namespace Valley.Engine;

/// <summary>Where a canvas stands in the world and how it is seen.</summary>
public sealed partial class Canvas
{
    private const string CameraName = "UICamera";
    private const float StandardDistance = 93.53f;
    private const float StandardFieldOfView = 60;

    private Camera? _camera, _found;
    private int _searchedIn = -1;

    /// <summary>The one that shows this canvas; "UICamera" of the same scene unless another one is set.</summary>
    [NotSaved]
    public Camera? Camera
    {
        get
        {
            Canvas root = Root;
            return Exists(root._camera) ? root._camera : root.FindCamera();
        }
        set => _camera = value;
    }

    /// <summary>Off with its camera. Without any camera a canvas is shown all the same.</summary>
    public bool IsShown => Camera is not { IsActiveAndEnabled: false };

    /// <summary>Pixels of the picture for one unit of the canvas.</summary>
    public float PixelsPerUnit => Root._pixelsPerUnit;

    private float _pixelsPerUnit = 1;

    internal Matrix4x4 WorldToPixels => Camera?.WorldToPixels ?? StandardView;

    /// <summary>What a canvas without a camera is seen by: as if one stood before the origin.</summary>
    internal static Matrix4x4 StandardView =>
        Projection.ToPixels(new Vector3(0, 0, -StandardDistance), Quaternion.Identity,
            new Vector2(StandardSlope * Screen.Aspect, StandardSlope), isOrthographic: false, Screen.Size);

    private static float StandardSlope => MathF.Tan(StandardFieldOfView / 2 * Angles.ToRadians);

    /// <summary>Root canvases follow their camera and the size of the picture.</summary>
    internal static void FitAll()
    {
        for (int i = 0; i < _active.Count; i++)
            if (_active[i].IsRoot) _active[i].Fit();
    }

    private void Fit()
    {
        if (Node.Rect is not { } rect) return;
        Camera? camera = Camera;
        Vector2 pixels = camera?.PixelSize ?? Screen.Size;
        _pixelsPerUnit = Get<CanvasScaler>()?.FactorFor(pixels) ?? 1;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.SizeDelta = pixels / _pixelsPerUnit;
        float seen = camera?.HalfViewAt(PlaneDistance).Y ?? StandardDistance * StandardSlope;
        Node.LocalScale = new Vector3(2 * seen / rect.SizeDelta.Y);
        Vector3 place = camera is null ? Vector3.Zero : camera.Node.Position + camera.Node.Forward * PlaneDistance;
        // A place that is worked out again differs in the last digit: that is no movement.
        if (Vector3.DistanceSquared(Node.Position, place) > 1e-8f) Node.Position = place;
        Quaternion rotation = camera?.Node.Rotation ?? Quaternion.Identity;
        if (MathF.Abs(Quaternion.Dot(Node.Rotation, rotation)) < 1 - 1e-6f) Node.Rotation = rotation;
    }

    private Camera? FindCamera()
    {
        if (_searchedIn == Lifecycle.TreeVersion) return _found;
        _searchedIn = Lifecycle.TreeVersion;
        _found = FindCameraIn(Node.Root.Scene);
        for (int i = 0; i < Scenes.All.Count && _found is null; i++) _found = FindCameraIn(Scenes.All[i]);
        return _found;
    }

    private static Camera? FindCameraIn(Scene? scene) =>
        scene?.Roots.Find(static root => root.Name == CameraName)?.Get<Camera>();
}
