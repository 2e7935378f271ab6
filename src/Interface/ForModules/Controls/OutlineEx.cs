using System.Numerics;
using System.Runtime.InteropServices;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// An outline around the letters beside it: every triangle grows by its width, and the shader gets the part of the
/// picture that belongs to it, the colour and the width.
/// </summary>
public sealed class OutlineEx : MeshEffect
{
    private const string Shader = "MVK Shaders/UI/OutlineEx";

    /// <summary>uv1 to uv3, normal and tangent.</summary>
    private const int Channels = 31;

    private static readonly List<MeshVertex> _triangles = [];

    public Color OutlineColor
    {
        get;
        set
        {
            field = value;
            if (Node is not null) SetVerticesDirty();
        }
    } = Color.White;

    public float OutlineWidth { get; set; }

    protected override void OnCreated()
    {
        if (Get<Graphic>() is not { } graphic) return;
        if (graphic.Material?.Shader != Shader) graphic.Material = new Material(Shader);
        if (Canvas is { } canvas) canvas.ExtraChannels |= Channels;
        SetVerticesDirty();
    }

    public override void Modify(MeshBuilder mesh)
    {
        mesh.GetTriangles(_triangles);
        Span<MeshVertex> all = CollectionsMarshal.AsSpan(_triangles);
        for (int i = 0; i + 2 < all.Length; i += 3) Grow(all.Slice(i, 3));
        mesh.SetTriangles(_triangles);
    }

    private void Grow(Span<MeshVertex> corners)
    {
        Vector2 p1 = Flat(corners[0]), p2 = Flat(corners[1]), p3 = Flat(corners[2]);
        Vector2 uv1 = corners[0].Uv0, uv2 = corners[1].Uv0, uv3 = corners[2].Uv0;
        Vector2 middle = (Vector2.Min(p1, Vector2.Min(p2, p3)) + Vector2.Max(p1, Vector2.Max(p2, p3))) / 2;
        Vector2 uvMin = Vector2.Min(uv1, Vector2.Min(uv2, uv3)), uvMax = Vector2.Max(uv1, Vector2.Max(uv2, uv3));
        // Of the two sides that meet in the second corner the flatter one leads along x.
        bool isFirstFlat = Flatness(p2 - p1) > Flatness(p3 - p2);
        Vector2 across = isFirstFlat ? p2 - p1 : p3 - p2, up = isFirstFlat ? p3 - p2 : p2 - p1;
        Vector2 uvAcross = UvPerUnit(isFirstFlat ? uv2 - uv1 : uv3 - uv2, across, across.X);
        Vector2 uvUp = UvPerUnit(isFirstFlat ? uv3 - uv2 : uv2 - uv1, up, up.Y);
        foreach (ref MeshVertex corner in corners)
        {
            Vector2 way = new(corner.Position.X > middle.X ? OutlineWidth : -OutlineWidth, corner.Position.Y > middle.Y ? OutlineWidth : -OutlineWidth);
            corner.Position += new Vector3(way, 0);
            corner.Uv0 += uvAcross * way.X + uvUp * way.Y;
            (corner.Uv1, corner.Uv2, corner.Uv3) = (uvMin, uvMax, new Vector2(OutlineColor.R, OutlineColor.G));
            corner.Tangent = new Vector4(0, 0, OutlineColor.B, OutlineColor.A);
            corner.Normal = new Vector3(0, 0, OutlineWidth);
        }
    }

    private static Vector2 Flat(in MeshVertex corner) => new(corner.Position.X, corner.Position.Y);

    private static float Flatness(Vector2 side) => side == Vector2.Zero ? 0 : MathF.Abs(side.X) / side.Length();

    /// <summary>How the place in the picture changes along a side, in the direction of its axis. A side without length has none.</summary>
    private static Vector2 UvPerUnit(Vector2 uv, Vector2 side, float direction) =>
        side == Vector2.Zero ? Vector2.Zero : uv / side.Length() * (direction > 0 ? 1 : -1);
}
