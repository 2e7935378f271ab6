/*
 * Trims a mesh to a mask, one triangle at a time. Begin sets the rectangle, the caller fills the
 * span from Corners, and Cut takes three indices into it. Cut runs the polygon through CutSide
 * once for each side, and Between makes the new corners on the edges. The buffers are static and
 * used again, so only one mesh can be in work at a time.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>Cuts triangles at the four sides of an upright rectangle.</summary>
internal static class MaskCutter
{
    public const int MostCorners = 7;

    private static readonly InterfaceVertex[] _first = new InterfaceVertex[MostCorners + 1], _second = new InterfaceVertex[MostCorners + 1];
    private static InterfaceVertex[] _corners = new InterfaceVertex[64];
    private static Area _clip;

    public static void Begin(Area clip) => _clip = clip;

    /// <summary>Room for the corners of a mesh, already on the screen.</summary>
    public static Span<InterfaceVertex> Corners(int count)
    {
        // What the old array held is dropped, so the span is asked for and filled anew for each
        // mesh.
        if (_corners.Length < count) _corners = new InterfaceVertex[count * 2];
        return _corners.AsSpan(0, count);
    }

    /// <summary>What is left of a triangle, as the corners of a polygon in turn. Only valid until the next one.</summary>
    public static ReadOnlySpan<InterfaceVertex> Cut(int a, int b, int c)
    {
        (_first[0], _first[1], _first[2]) = (_corners[a], _corners[b], _corners[c]);
        // The passes swap the two buffers; as there are four, the result ends up in _first.
        int count = CutSide(_first, 3, _second, new Vector3(1, 0, -_clip.X));
        count = CutSide(_second, count, _first, new Vector3(-1, 0, _clip.X + _clip.Width));
        count = CutSide(_first, count, _second, new Vector3(0, 1, -_clip.Y));
        count = CutSide(_second, count, _first, new Vector3(0, -1, _clip.Y + _clip.Height));
        return _first.AsSpan(0, count);
    }

    /// <param name="side">Direction inwards and distance: above 0 lies what stays.</param>
    private static int CutSide(InterfaceVertex[] from, int count, InterfaceVertex[] into, Vector3 side)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly InterfaceVertex here = ref from[i], next = ref from[(i + 1) % count];
            float inside = Depth(here, side), nextInside = Depth(next, side);
            if (inside >= 0) into[kept++] = here;
            // The edge crosses the side, so just one depth is below 0 and the divisor can't be 0.
            // With depths 3 and -1 the new corner lies 3 / 4 of the way along.
            if (inside >= 0 != nextInside >= 0) into[kept++] = Between(here, next, inside / (inside - nextInside));
        }
        return kept;
    }

    private static float Depth(in InterfaceVertex vertex, Vector3 side) =>
        vertex.Position.X * side.X + vertex.Position.Y * side.Y + side.Z;

    private static InterfaceVertex Between(in InterfaceVertex a, in InterfaceVertex b, float share) => a with
    {
        Position = Vector3.Lerp(a.Position, b.Position, share),
        Uv = Vector2.Lerp(a.Uv, b.Uv, share),
        Color = a.Color == b.Color ? a.Color : Mix(a.Color, b.Color, share),
    };

    private static uint Mix(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            float from = a >> shift & 255, to = b >> shift & 255;
            // Half is added because the cast cuts off: halfway from 0 to 255 gives 128.
            mixed |= (uint)(from + (to - from) * share + 0.5f) << shift;
        }
        return mixed;
    }
}
