namespace Valley.ContentBuild;

/// <summary>
/// A line of a map file, in metres. It tells of the blue half only (x below 0): all that it names stands once more,
/// turned round, on the other side.
/// </summary>
public sealed record MapLine
{
    /// <summary>What an element makes (<see cref="Battle.ETileType"/>), else something that blocks the ground.</summary>
    public string What { get; set; } = "";

    public float X { get; set; }
    public float Z { get; set; }

    /// <summary>Of what blocks the ground; 0 blocks one cell.</summary>
    public float Radius { get; set; }

    /// <summary>The element's object in the scene of the map (<see cref="Battle.EnumElementType"/>).</summary>
    public string Look { get; set; } = "";

    /// <summary>Where the other side looks different.</summary>
    public string RedLook { get; set; } = "";

    /// <summary>0 looks up the map, 90 toward red.</summary>
    public int Angle { get; set; }

    /// <summary>The row of a unit (Monsterattribute) or area (Landform).</summary>
    public int Logic { get; set; }

    /// <summary>The row in the tutorial, where it is another.</summary>
    public int GuideLogic { get; set; }

    public int GuideRedLogic { get; set; }

    /// <summary>Extent along x.</summary>
    public float Width { get; set; }

    /// <summary>Extent along z.</summary>
    public float Height { get; set; }

    public string Remark { get; set; } = "";
}
