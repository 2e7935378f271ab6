namespace Valley.Foundation;

/// <summary>Parameters of the battle map areas (spawn areas, portals, pitfalls, machines, item spawners and others).</summary>
public sealed record Landform : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";

    /// <summary>Spawn area: buff interval; portal: reuse cool-down.</summary>
    public int Arg01 { get; set; }

    /// <summary>Spawn area: Buffinfo id for the own camp.</summary>
    public int Arg02 { get; set; }

    /// <summary>Spawn area: Buffinfo id for enemies.</summary>
    public int Arg03 { get; set; }

    /// <summary>Portal and pitfall: trigger time.</summary>
    public int Arg04 { get; set; }

    /// <summary>Machine: middle of the capture progress (the progress ranges up to twice this value and starts at it).</summary>
    public int Arg05 { get; set; }

    /// <summary>Machine: first activation time; item spawner: start time.</summary>
    public int Arg06 { get; set; }

    /// <summary>Machine: re-activation time 1.</summary>
    public int Arg07 { get; set; }

    /// <summary>Machine: re-activation time 2.</summary>
    public int Arg08 { get; set; }

    public int Arg09 { get; set; }

    /// <summary>Item spawner: Prop ids.</summary>
    [References<Prop>]
    public List<int> Arg10 { get; set; } = [];

    /// <summary>Item spawner: weights of the Prop ids.</summary>
    public List<int> Arg11 { get; set; } = [];

    /// <summary>Machine: return speed.</summary>
    public int Arg12 { get; set; }

    /// <summary>Machine: speed of stage one.</summary>
    public int Arg13 { get; set; }

    /// <summary>Machine: speed of stage two.</summary>
    public int Arg14 { get; set; }

    /// <summary>Machine: speed of stage three.</summary>
    public int Arg15 { get; set; }

    /// <summary>Machine: radius.</summary>
    public int Arg16 { get; set; }
}
