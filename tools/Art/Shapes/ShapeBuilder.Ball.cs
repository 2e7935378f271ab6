/*
 * Makes balls from a solid with twenty faces. Ball hands each face to Split, which divides it
 * until no splits are left; Push then gives its corners their distance from the middle, and
 * Outward adds the face the right way round.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Balls of triangles, smooth or rough.</summary>
public sealed partial class ShapeBuilder
{
    private const float Golden = 1.618034f;

    /// <summary>
    /// Three entries make a face, each an index into _solidCorners.
    /// </summary>
    private static readonly byte[] _solidFaces =
    [
        0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
        3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
    ];

    private static readonly Vector3[] _solidCorners =
    [
        .. ((Vector3[])
        [
            new(-1, Golden, 0), new(1, Golden, 0), new(-1, -Golden, 0), new(1, -Golden, 0),
            new(0, -1, Golden), new(0, 1, Golden), new(0, -1, -Golden), new(0, 1, -Golden),
            new(Golden, 0, -1), new(Golden, 0, 1), new(-Golden, 0, -1), new(-Golden, 0, 1),
        ]).Select(Vector3.Normalize),
    ];

    /// <summary>A twenty-sided solid whose faces are split some times; "rough" makes it a rock or a tree top.</summary>
    public ShapeBuilder Ball(float radius, int splits = 1, float rough = 0)
    {
        // One salt for the whole ball: corners agree among its faces, while another ball gets
        // other bumps.
        uint salt = (uint)_random.Next();
        for (int i = 0; i < _solidFaces.Length; i += 3)
            Split(_solidCorners[_solidFaces[i]], _solidCorners[_solidFaces[i + 1]], _solidCorners[_solidFaces[i + 2]], splits);
        return Done();

        // With rough 0.2 the distance lies between 0.8 and 1.2 of the radius.
        Vector3 Push(Vector3 way) => way * radius * (1 + rough * (Hash(way, salt) * 2 - 1));

        void Split(Vector3 a, Vector3 b, Vector3 c, int left)
        {
            if (left == 0)
            {
                Outward(Push(a), Push(b), Push(c));
                return;
            }
            // Normalizing puts the new corners back on the unit sphere. Each split makes four
            // faces of one: 20, 80, 320.
            Vector3 ab = Vector3.Normalize(a + b), bc = Vector3.Normalize(b + c), ca = Vector3.Normalize(c + a);
            Split(a, ab, ca, left - 1);
            Split(b, bc, ab, left - 1);
            Split(c, ca, bc, left - 1);
            Split(ab, bc, ca, left - 1);
        }
    }

    /// <summary>0 to 1, the same for a corner whichever face asks.</summary>
    private static float Hash(Vector3 way, uint salt)
    {
        // Rounding to steps of 1/500 absorbs tiny differences in a shared corner, which could
        // otherwise tear rough faces apart.
        int x = (int)MathF.Round(way.X * 500), y = (int)MathF.Round(way.Y * 500), z = (int)MathF.Round(way.Z * 500);
        uint hash = ((uint)(x * 7919 + y * 104729 + z * 1299709) + salt) * 2654435761u;
        return (hash >> 8 & 0xffff) / 65535f;
    }
}
