using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Looks along the forward axis of its node, whose scale it ignores. Screen points are pixels from the lower left,
/// viewport points go from 0 to 1, their third value is the depth.
/// </summary>
public partial class Camera : Behaviour
{
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of the view, for orthographic cameras.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical angle of the view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>What the picture is cleared with; without a colour only the depth is cleared.</summary>
    public Color? ClearColor { get; set; }

    /// <summary>Cameras with a smaller value draw first.</summary>
    public float Depth { get; set; }

    /// <summary>One bit for each layer that the camera sees.</summary>
    public int LayerMask { get; set; } = -1;

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 PixelSize => Target is { } target ? new Vector2(target.Width, target.Height) : Screen.Size;

    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>Half the width and height of what is seen at a depth.</summary>
    public Vector2 HalfViewAt(float depth)
    {
        float height = IsOrthographic ? OrthographicSize : depth * MathF.Tan(FieldOfView / 2 * Angles.ToRadians);
        return new Vector2(height * Aspect, height);
    }

    internal Matrix4x4 WorldToPixels =>
        Projection.ToPixels(Node.Position, Node.Rotation, HalfViewAt(1), IsOrthographic, PixelSize);

    public Vector3 WorldToViewport(Vector3 world)
    {
        Vector3 seen = Vector3.Transform(world - Node.Position, Quaternion.Inverse(Node.Rotation));
        Vector2 half = HalfViewAt(seen.Z);
        return new Vector3(0.5f + seen.X / half.X / 2, 0.5f + seen.Y / half.Y / 2, seen.Z);
    }

    public Vector3 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector3(PixelSize, 1);

    /// <summary>The point of the world that lies under a pixel at a depth.</summary>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        Vector2 share = new Vector2(pixel.X, pixel.Y) / PixelSize * 2 - Vector2.One;
        return Node.Position + Vector3.Transform(new Vector3(share * HalfViewAt(pixel.Z), pixel.Z), Node.Rotation);
    }

    public Ray ScreenToRay(Vector2 pixel)
    {
        Vector3 near = ScreenToWorld(new Vector3(pixel, Near));
        return new Ray(near, Vector3.Normalize(ScreenToWorld(new Vector3(pixel, Near + 1)) - near));
    }
}
