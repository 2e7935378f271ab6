using System.Numerics;

namespace Valley.Engine;

/// <summary>A corner of a graphic's mesh, in the space of its node.</summary>
public struct MeshVertex
{
    public Vector3 Position;
    public Color Color;

    /// <summary>Fractions of the picture, from its upper left corner.</summary>
    public Vector2 Uv0;
    public Vector2 Uv1, Uv2, Uv3;
    public Vector3 Normal;
    public Vector4 Tangent;

    public MeshVertex(Vector3 position, Color color, Vector2 uv = default)
    {
        Position = position;
        Color = color;
        Uv0 = uv;
    }
}
