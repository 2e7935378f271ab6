namespace Valley.Battle;

public sealed class CellData
{
    /// <summary>The row; row 0 lies at the largest z.</summary>
    public int x;

    /// <summary>The column; column 0 lies at the smallest x.</summary>
    public int z;

    /// <summary>Obstacle bits of the cell.</summary>
    public int Obstacle;
}
