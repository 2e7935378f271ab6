using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>
/// A corner of a solid thing. Faces are flat and share their corners: how a face lies stands in the last of its three,
/// the others may belong to any face.
/// </summary>
/// <param name="Color">Red, green, blue, and how much it glows: 80 is a full light.</param>
/// <param name="Tag">The bone that it follows, plus <see cref="TakesSideColor"/> and <see cref="Sways"/>, below what <see cref="Lying"/> makes.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct WorldVertex(Vector3 Position, uint Color, uint Tag)
{
    public const float FullGlow = 80;

    /// <summary>By how much the side's colour is brighter than the paint that stands for it.</summary>
    public const float SideBrightness = 1.25f;

    public const uint BoneMask = 7;
    public const uint TakesSideColor = 8;

    /// <summary>In things that stand still: the wind moves it, and so does whoever walks through.</summary>
    public const uint Sways = 16;

    /// <summary>The direction in which a face looks, a byte for each axis.</summary>
    public static uint Lying(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 bytes = Vector3.Normalize(Vector3.Cross(b - a, c - a)) * 127 + new Vector3(128.5f);
        return (uint)bytes.X << 8 | (uint)bytes.Y << 16 | (uint)bytes.Z << 24;
    }
}
