using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// What effects are painted with. Places are those of the effect's own node; sprites turn to the camera, everything
/// else lies where it is put. Colours are written as 0xrrggbb.
/// </summary>
public sealed class EffectBrush
{
    /// <summary>From this radius on a circle is empty within, and only its rim is painted: it may be as large as the screen.</summary>
    private const float EmptyFrom = 4;

    private static readonly Vector2[] _rim = BuildRim();

    private WorldPicture _picture = null!;
    private Camera _camera = null!;
    private Matrix4x4 _place;
    private Vector3 _right, _up;
    private Vector4 _area;
    private float _scale;

    /// <summary>Weakens all that follows: effects that come and go softly.</summary>
    public float Strength { get; set; }

    /// <summary>Faces the camera.</summary>
    public void Sprite(EffectShape shape, Vector3 middle, float size, uint color, float strength = 1, float progress = 0) =>
        Add(shape, Vector3.Transform(middle, _place), _right * size * _scale, _up * size * _scale, color, strength, progress, 1);

    /// <summary>Lies on the ground.</summary>
    public void Flat(EffectShape shape, Vector3 middle, float radius, uint color, float strength = 1, float progress = 0, float height = 0.06f) =>
        Quad(shape, middle + new Vector3(0, height, 0), new Vector3(radius, 0, 0), new Vector3(0, 0, radius), color, strength, progress);

    /// <summary>A trail between two places, bright at its end, with its broad side to the camera.</summary>
    public void Streak(Vector3 from, Vector3 to, float width, uint color, float strength = 1)
    {
        (from, to) = (Vector3.Transform(from, _place), Vector3.Transform(to, _place));
        Vector3 along = (to - from) / 2, across = Vector3.Cross(along, Vector3.Cross(_right, _up));
        if (across.LengthSquared() < 1e-9f) return;
        Add(EffectShape.Streak, from + along, along, Vector3.Normalize(across) * width * _scale, color, strength, 0, 1);
    }

    /// <summary>A strip on the ground, as long as the reach of a shot.</summary>
    public void Strip(Vector3 from, Vector3 to, float width, uint color, float strength = 1, float progress = 0)
    {
        Vector3 along = (to - from) / 2;
        if (along.LengthSquared() < 1e-9f) return;
        Vector3 across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitY)) * width / 2;
        Quad(EffectShape.Strip, from + along + new Vector3(0, 0.05f, 0), along, across, color, strength, progress, along.Length() * 2 / width);
    }

    public void Quad(EffectShape shape, Vector3 middle, Vector3 right, Vector3 up, uint color, float strength = 1, float progress = 0, float extra = 1) =>
        Add(shape, Vector3.Transform(middle, _place), Vector3.TransformNormal(right, _place), Vector3.TransformNormal(up, _place),
            color, strength, progress, extra);

    /// <summary>A solid part: it keeps an effect readable where light alone drowns in a bright ground.</summary>
    /// <param name="turn">Degrees, as Euler angles.</param>
    public void Solid(Mesh mesh, Vector3 at, Vector3 turn = default, float size = 1)
    {
        Matrix4x4 own = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(turn));
        own.Translation = at;
        own *= _place;
        if (_camera.Sees(Vector3.Transform(mesh.Middle, own), mesh.Radius * size * _scale)) _picture.Add(mesh, SolidKind.Cover, own);
    }

    /// <summary>From now on places are those of the world.</summary>
    public void LeaveNode() => (_place, _scale) = (Matrix4x4.Identity, 1);

    /// <param name="area">Parts whose middle lies outside of it are left out; an empty one leaves out nothing.</param>
    internal void Begin(WorldPicture picture, Node node, Camera camera, Vector4 area)
    {
        (_picture, _camera, _area) = (picture, camera, area);
        _place = node.World;
        _scale = new Vector3(_place.M11, _place.M12, _place.M13).Length();
        (_right, _up) = (camera.Node.Right, camera.Node.Up);
        Strength = 1;
    }

    private void Add(EffectShape shape, Vector3 middle, Vector3 right, Vector3 up, uint color, float strength, float progress, float extra)
    {
        if (_area != default && (middle.X < _area.X || middle.Y < _area.Y || middle.X > _area.Z || middle.Y > _area.W)) return;
        Vector3 kind = new((int)shape, progress, extra);
        uint light = (uint)Math.Clamp(strength * Strength * WorldVertex.FullGlow, 0, 255);
        uint packed = color >> 16 & 255 | color & 0xff00 | (color & 255) << 16 | light << 24;
        if (shape == EffectShape.Reach && extra >= EmptyFrom)
        {
            foreach (Vector2 corner in _rim) AddCorner(corner);
            return;
        }
        AddCorner(new Vector2(-1, -1));
        AddCorner(new Vector2(1, -1));
        AddCorner(new Vector2(1, 1));
        AddCorner(new Vector2(-1, 1));

        void AddCorner(Vector2 at) => _picture.Effects.Add(new EffectVertex(middle + right * at.X + up * at.Y, at, kind, packed));
    }

    /// <summary>Four corners for each piece of a rim around the outer fifth of a circle.</summary>
    private static Vector2[] BuildRim()
    {
        const int pieces = 16;
        const float inner = 0.8f;
        float outer = 1 / MathF.Cos(MathF.PI / pieces);
        // It is first needed in the middle of a battle: for a query the runtime would have to compile fifty methods there.
        Vector2[] corners = new Vector2[pieces * 4];
        for (int i = 0; i < pieces; i++)
            ((Vector2[])[At(i, inner), At(i, outer), At(i + 1, outer), At(i + 1, inner)]).CopyTo(corners, i * 4);
        return corners;

        static Vector2 At(int piece, float radius)
        {
            (float sin, float cos) = MathF.SinCos(piece * MathF.Tau / pieces);
            return new Vector2(cos, sin) * radius;
        }
    }
}
