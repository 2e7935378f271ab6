namespace Valley.Foundation;

/// <summary>What the next level of a hero or pet costs.</summary>
public abstract record LevelCost : ITableRow
{
    /// <summary>Current level.</summary>
    public int Level { get; set; }

    /// <summary>Next level; -1: the highest level.</summary>
    public int NextLevel { get; set; }

    /// <summary>Fragments needed.</summary>
    public int Debris { get; set; }

    /// <summary>Gold needed.</summary>
    public int Gold { get; set; }
}
