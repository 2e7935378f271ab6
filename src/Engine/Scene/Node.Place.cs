using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Where a node stands. World: left-handed, x right, y up, z forward. An interface node takes x and y from its
/// rectangle; writing its position moves that rectangle.
/// </summary>
public sealed partial class Node
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private bool _placeIsStale = true;

    public Rect? Rect { get; private set; }

    /// <summary>Counts every change of the node's place in the world, so that drawing can keep what did not move.</summary>
    public int PlaceVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => Rect is null ? _localPosition : new Vector3(Rect.LocalPivot, _localPosition.Z);
        set
        {
            if (Rect is not null) Rect.AnchoredPosition += new Vector2(value.X, value.Y) - Rect.LocalPivot;
            if (_localPosition == value) return;
            _localPosition = value;
            InvalidatePlace();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value) return;
            _localRotation = value;
            InvalidatePlace();
        }
    }

    /// <summary>Degrees, applied about z, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value) return;
            _localScale = value;
            InvalidatePlace();
        }
    }

    public Matrix4x4 World
    {
        get
        {
            if (!_placeIsStale) return _world;
            _placeIsStale = false;
            PlaceVersion++;
            _world = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
            _world.Translation = LocalPosition;
            if (Parent is not null) _world *= Parent.World;
            return _world;
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    public Vector3 LossyScale => Parent is null ? _localScale : Parent.LossyScale * _localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles.LookAlong(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>A point given in this node's space, in the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out Matrix4x4 inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public void LookAt(Vector3 point)
    {
        if (point != Position) Forward = point - Position;
    }

    /// <summary>Turns about one of the node's own axes.</summary>
    public void Turn(Vector3 axis, float degrees) =>
        LocalRotation *= Quaternion.CreateFromAxisAngle(axis, degrees * Angles.ToRadians);

    public void TurnInWorld(Vector3 axis, float degrees) =>
        Rotation = Quaternion.CreateFromAxisAngle(axis, degrees * Angles.ToRadians) * Rotation;

    internal void CopyPlace(Node source)
    {
        (_localPosition, _localRotation, _localScale) = (source._localPosition, source._localRotation, source._localScale);
        InvalidatePlace();
    }

    internal void InvalidatePlace()
    {
        // A node is only fresh while all above it are: below a stale one everything is stale already.
        if (_placeIsStale) return;
        _placeIsStale = true;
        foreach (Node child in _children) child.InvalidatePlace();
    }

    private void SetWorldPlace(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Vector3 above = Parent?.LossyScale ?? Vector3.One;
        LocalScale = new Vector3(Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z));
        Rotation = rotation;
        Position = position;

        static float Ratio(float value, float by) => by == 0 ? 0 : value / by;
    }

    private void TakeRect(Rect rect)
    {
        Rect = rect;
        InvalidatePlace();
    }
}
