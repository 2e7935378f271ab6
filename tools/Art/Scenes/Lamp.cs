using System.Numerics;

namespace Valley.Art;

/// <summary>A light in a picture, which reaches so many metres.</summary>
public sealed record Lamp(Vector3 Place, float Reach, uint Color);
