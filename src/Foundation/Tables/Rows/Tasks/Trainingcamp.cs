namespace Valley.Foundation;

/// <summary>Training camps (tutorial battles) listed in the lobby.</summary>
public sealed record Trainingcamp : ITableRow
{
    public string sss { get; set; } = "";
    public int Id { get; set; }
    [References<Translate>] public int Campname { get; set; }
    [References<Resourcetration>] public int Bgimage { get; set; }
    [References<Translate>] public int Campdescription { get; set; }
    public int Traininglevel { get; set; }

    /// <summary>Map of the tutorial battle.</summary>
    public int Trainingmap { get; set; }

    /// <summary>Lock flag.</summary>
    public int Islocked { get; set; }

    public int Condition { get; set; }
    public int ConditionValue { get; set; }
}
