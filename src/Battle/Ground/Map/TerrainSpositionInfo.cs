namespace Valley.Battle;

/// <summary>A point or rectangle on the ground, in millimetres.</summary>
public sealed class TerrainSpositionInfo
{
    public int ScenterPosX;
    public int ScenterPosY;
    public int ScenterPosZ;

    /// <summary>Extent along z.</summary>
    public int Sheight;

    /// <summary>Extent along x.</summary>
    public int Swidth;
}
