/*
 * Walks a vector along a fixed step and brings struct copies, field writes, array elements, a
 * static field and boxing together in one line of text.
 */
using System.Numerics;

namespace Sample;

public static class Vectors
{
    private static Vector3 _last;

    /// <summary>
    /// At least one step is needed, as way[0] throws on an empty list.
    /// </summary>
    public static string Walk(Vector3 from, int steps)
    {
        Vector3 step = new(1, 0.5f, 0);
        List<Vector3> way = new();
        Vector3[] line = new Vector3[2];
        for (int i = 0; i < steps; i++)
        {
            from += step * 2;
            from.Z = i;
            way.Add(from);
            line[i % 2] = from;
            // Changes the array's own element; from and the copy in way keep their X.
            line[i % 2].X++;
        }
        _last = from;
        object boxed = _last;
        return FormattableString.Invariant($"{_last.X} {_last.Y} {_last.Z} {way.Count} {way[0].X} {line[0].X} {((Vector3)boxed).Y} {Vector3.Dot(from, step)} {from == _last}");
    }
}
