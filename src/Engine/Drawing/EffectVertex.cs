using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>A corner of an effect's quad.</summary>
/// <param name="Uv">-1 to 1 over the quad.</param>
/// <param name="Kind">The <see cref="EffectShape"/>, its progress and one further number.</param>
/// <param name="Color">Red, green, blue and strength, of which 80 is one.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct EffectVertex(Vector3 Position, Vector2 Uv, Vector3 Kind, uint Color);
