using System.Numerics;

namespace Valley.Client;

/// <summary>A model and how it stands before the camera: rotation in degrees, one scale for all axes.</summary>
public sealed record ModelInfo(string path = "", Vector3 pos = default, Vector3 rotation = default, float scale = 1);
