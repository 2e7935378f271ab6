namespace Valley.Foundation;

/// <summary>Battle-pass tasks.</summary>
public sealed record Minertask : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public string sss1 { get; set; } = "";
    public int MinerClass { get; set; }
    public int MinerWeight { get; set; }

    /// <summary>1: required task.</summary>
    public int MustGet { get; set; }

    /// <summary>Task type (also the panel a jump opens).</summary>
    public int MinerType { get; set; }

    /// <summary>Task arguments (the first is the target count; also the jump ids).</summary>
    public List<int> MinerTypeValue { get; set; } = [];

    public int JumpPanel { get; set; }
    [References<Minertask>] public List<int> MinerReject { get; set; } = [];
    [References<Translate>] public int MinerDes { get; set; }
    public int AddupOnetime { get; set; }

    /// <summary>Pass experience given.</summary>
    public int MinerValue { get; set; }
}
