namespace Valley.Foundation;

/// <summary>An element of a map. The client does not read these tables: its maps come from the map files.</summary>
public abstract record MapPlace : ITableRow
{
    public int Id { get; set; }
    public int ResourceID { get; set; }
    public int Angle { get; set; }
    public int CampID { get; set; }
    public int X { get; set; }
    public int Z { get; set; }
    public int LogicID { get; set; }
    public string sss { get; set; } = "";
}

public sealed record Map01 : MapPlace;

public sealed record Map02 : MapPlace;

public sealed record Map03 : MapPlace;

public sealed record Map04 : MapPlace;

public sealed record Map05 : MapPlace;

public sealed record Map06 : MapPlace;

public sealed record Map07 : MapPlace;

public sealed record Map08 : MapPlace;
