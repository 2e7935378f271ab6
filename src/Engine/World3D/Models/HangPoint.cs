using System.Numerics;

namespace Valley.Engine;

/// <summary>A place on a model to hang things on. It follows its bone.</summary>
public readonly record struct HangPoint(string Name, Bone Bone, Vector3 Place);
