using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>
/// A corner of a solid thing. There are no normals: faces are flat and share their corners, the shader finds out
/// how they lie.
/// </summary>
/// <param name="Color">Red, green, blue, and how much it glows: 80 is a full light.</param>
/// <param name="Tag">The bone that it follows, plus <see cref="TakesSideColor"/> and <see cref="Sways"/>.</param>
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
}
