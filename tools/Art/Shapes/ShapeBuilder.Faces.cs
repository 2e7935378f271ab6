using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Triangles, counter-clockwise by the numbers when seen from outside, and the mesh that they make.</summary>
public sealed partial class ShapeBuilder
{
    private const float SmallestFace = 1e-11f;

    private readonly List<WorldVertex> _corners = [];

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c) => Triangle((a, Vector3.One), (b, Vector3.One), (c, Vector3.One));

    /// <summary>Each corner may lie in another light.</summary>
    public void Triangle((Vector3 At, float Light) a, (Vector3 At, float Light) b, (Vector3 At, float Light) c) =>
        Triangle((a.At, new Vector3(a.Light)), (b.At, new Vector3(b.Light)), (c.At, new Vector3(c.Light)));

    /// <summary>Each corner has a tint of its own.</summary>
    public void Triangle((Vector3 At, Vector3 Tint) a, (Vector3 At, Vector3 Tint) b, (Vector3 At, Vector3 Tint) c)
    {
        Matrix4x4 place = _next * _group;
        (a.At, b.At, c.At) = (Vector3.Transform(a.At, place), Vector3.Transform(b.At, place), Vector3.Transform(c.At, place));
        if (Vector3.Cross(b.At - a.At, c.At - a.At).LengthSquared() < SmallestFace) return;
        uint tag = (uint)Bone | (_takesSideColor ? WorldVertex.TakesSideColor : 0);
        foreach ((Vector3 at, Vector3 tint) in (ReadOnlySpan<(Vector3, Vector3)>)[a, b, c])
            _corners.Add(new WorldVertex(at, ColorAt(at.Y, tint), at.Y > _weather.SwaysFrom ? tag | WorldVertex.Sways : tag));
    }

    /// <summary>One square of water. Its red tells how far away the bank is, its green how clear it is.</summary>
    /// <param name="at">Both for a place, and how high the water stands there.</param>
    public void Water(Func<Vector2, (float Bank, float Clear, float Level)> at, float x, float z, float size)
    {
        ReadOnlySpan<Vector2> places = [new(x, z), new(x, z + size), new(x + size, z + size), new(x + size, z)];
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
        {
            (float bank, float clear, float level) = at(places[i]);
            uint color = (uint)(Math.Clamp(bank / 6, 0, 1) * 255) | (uint)(clear * 255) << 8;
            _corners.Add(new WorldVertex(new Vector3(places[i].X, level, places[i].Y), color, 0));
        }
    }

    /// <summary>
    /// Copies a whole figure to the next place, standing at rest or in a moment of a clip. It no longer moves, and belongs
    /// to a side for good.
    /// </summary>
    /// <param name="moment">From 0 to 1.</param>
    public ShapeBuilder Add(Figure figure, Color side, string clip = "", float moment = 0)
    {
        Span<Matrix4x4> bones = stackalloc Matrix4x4[Rig.BoneCount];
        bones.Fill(Matrix4x4.Identity);
        if (Array.Find(figure.Clips, it => it.Name == clip) is { } found) new Rig(figure.Pivots).Apply(found.At(moment * found.Seconds), bones);
        Matrix4x4 place = Matrix4x4.CreateScale(figure.Scale) * _next * _group;
        Vector3 tint = new Vector3(side.R, side.G, side.B) * WorldVertex.SideBrightness;
        foreach (WorldVertex corner in figure.Shape._corners)
        {
            Vector3 own = new(corner.Color & 255, corner.Color >> 8 & 255, corner.Color >> 16 & 255);
            if ((corner.Tag & WorldVertex.TakesSideColor) != 0) own = Vector3.Min(own * tint, new Vector3(255));
            uint color = corner.Color & 0xff000000 | (uint)own.X | (uint)own.Y << 8 | (uint)own.Z << 16;
            _corners.Add(new WorldVertex(Vector3.Transform(corner.Position, bones[(int)(corner.Tag & WorldVertex.BoneMask)] * place), color, 0));
        }
        return Done();
    }

    /// <summary>How far it is from a place straight back to what hangs on the same bone so far; endless when nothing lies there.</summary>
    public float WayBack(Vector3 from)
    {
        Vector3 start = Vector3.Transform(from, _group), back = Vector3.TransformNormal(-Vector3.UnitZ, _group);
        float nearest = float.PositiveInfinity;
        foreach (WorldVertex[] face in _corners.Chunk(3))
        {
            if ((face[0].Tag & WorldVertex.BoneMask) != (uint)Bone) continue;
            Vector3 one = face[1].Position - face[0].Position, other = face[2].Position - face[0].Position, way = start - face[0].Position;
            Vector3 up = Vector3.Cross(one, other), across = Vector3.Cross(back, way);
            float steep = -Vector3.Dot(back, up);
            if (steep <= 0) continue;
            (float u, float v, float far) = (-Vector3.Dot(other, across) / steep, Vector3.Dot(one, across) / steep, Vector3.Dot(way, up) / steep);
            if (u >= 0 && v >= 0 && u + v <= 1 && far >= 0) nearest = MathF.Min(nearest, far);
        }
        return nearest;
    }

    /// <summary>A scale of 1.25 makes everything a quarter larger.</summary>
    public Mesh Build(float scale = 1)
    {
        SharedCorners shared = new();
        foreach (WorldVertex[] face in _corners.Chunk(3)) shared.Add(face[0], face[1], face[2]);
        return shared.Build(scale);
    }

    /// <summary>A mesh of all that stays below a height, and one of what reaches above it, if there is any.</summary>
    public IEnumerable<Mesh> BuildApart(float height)
    {
        SharedCorners low = new(), high = new();
        foreach (WorldVertex[] face in _corners.Chunk(3))
            (face.Any(corner => corner.Position.Y > height) ? high : low).Add(face[0], face[1], face[2]);
        return from part in (SharedCorners[])[low, high] where part.HasFaces select part.Build();
    }

    private void Outward(params ReadOnlySpan<Vector3> face)
    {
        bool isInward = Vector3.Dot(Vector3.Cross(face[1] - face[0], face[2] - face[0]), face[0] + face[1] + face[2]) < 0;
        for (int i = 1; i + 1 < face.Length; i++)
            if (isInward) Triangle(face[0], face[i + 1], face[i]);
            else Triangle(face[0], face[i], face[i + 1]);
    }

    private uint ColorAt(float height, Vector3 tint)
    {
        float shade = _weather.ShadeHeight <= 0
            ? 1
            : float.Lerp(_weather.Darkest, 1, Math.Clamp((height - _weather.ShadeFrom) / _weather.ShadeHeight, 0, 1));
        Vector3 color = Vector3.Clamp(_color * tint * shade, Vector3.Zero, Vector3.One) * 255;
        return (uint)color.X | (uint)color.Y << 8 | (uint)color.Z << 16
            | (uint)Math.Clamp(_glow * WorldVertex.FullGlow, 0, 255) << 24;
    }
}
