using System.Numerics;

namespace Valley.Engine;

/// <summary>What a camera draws, and where to.</summary>
public partial class Camera
{
    private static readonly List<Camera> _active = [];

    /// <summary>None is the window.</summary>
    public RenderTexture? Target { get; set; }

    protected internal override void OnEnabled() => _active.Add(this);

    protected internal override void OnDisabled() => _active.Remove(this);

    /// <summary>From the world to what the camera sees: x right, y up, z ahead.</summary>
    internal Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Node.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Node.Rotation));

    /// <summary>Depth runs from -1 to 1.</summary>
    internal Matrix4x4 DepthProjection
    {
        get
        {
            Vector2 half = HalfViewAt(1);
            float depth = Far - Near;
            return IsOrthographic
                ? new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Whether any part of a ball may be in the picture.</summary>
    public bool Sees(Vector3 middle, float radius)
    {
        Vector3 seen = Vector3.Transform(middle - Node.Position, Quaternion.Inverse(Node.Rotation));
        if (seen.Z < Near - radius || seen.Z > Far + radius) return false;
        Vector2 half = HalfViewAt(MathF.Max(seen.Z, 0));
        // The sides of a perspective view lean outwards, which makes the ball reach a little further.
        Vector2 slope = IsOrthographic ? Vector2.Zero : HalfViewAt(1);
        return MathF.Abs(seen.X) < half.X + radius * MathF.Sqrt(1 + slope.X * slope.X)
            && MathF.Abs(seen.Y) < half.Y + radius * MathF.Sqrt(1 + slope.Y * slope.Y);
    }

    /// <summary>Whether any part of an upright box may be in the picture.</summary>
    /// <param name="half">Half its size, along the axes of the world.</param>
    public bool Sees(Vector3 middle, Vector3 half)
    {
        Vector3 right = Node.Right, up = Node.Up, forward = Node.Forward, way = middle - Node.Position;
        Vector2 slope = IsOrthographic ? Vector2.Zero : HalfViewAt(1), size = IsOrthographic ? HalfViewAt(1) : Vector2.Zero;
        return IsInside(-forward, -Near) && IsInside(forward, Far)
            && IsInside(right - forward * slope.X, size.X) && IsInside(-right - forward * slope.X, size.X)
            && IsInside(up - forward * slope.Y, size.Y) && IsInside(-up - forward * slope.Y, size.Y);

        // The corner that lies furthest against that direction decides.
        bool IsInside(Vector3 outwards, float edge) => Vector3.Dot(way, outwards) - Vector3.Dot(half, Vector3.Abs(outwards)) < edge;
    }

    /// <summary>Those that draw into textures first, then the others by depth.</summary>
    internal static List<Camera> InOrder()
    {
        for (int i = 1; i < _active.Count; i++)
        {
            Camera camera = _active[i];
            int at = i;
            for (; at > 0 && camera.ComesBefore(_active[at - 1]); at--) _active[at] = _active[at - 1];
            _active[at] = camera;
        }
        return _active;
    }

    private bool ComesBefore(Camera other) =>
        Target is null == other.Target is null ? Depth < other.Depth : Target is not null;
}
