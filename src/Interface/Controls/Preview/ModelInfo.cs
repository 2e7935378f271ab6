using System.Numerics;

namespace Valley.Interface;

/// <summary>A model and how it stands before the camera: rotation in degrees, one scale for all axes.</summary>
public sealed record ModelInfo(string path = "", Vector3 pos = default, Vector3 rotation = default, float scale = 1)
{
    /// <summary>The tables tell place and scale in thousandths.</summary>
    public static ModelInfo FromTable(string path, List<int> place, int scale, Vector3 rotation = default) =>
        new(path, place is [var x, var y, var z] ? new Vector3(x, y, z) / 1000 : default, rotation, scale / 1000f);
}
