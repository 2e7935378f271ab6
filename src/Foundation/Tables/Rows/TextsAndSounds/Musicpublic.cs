namespace Valley.Foundation;

/// <summary>Voice lines usable by every hero.</summary>
public sealed record Musicpublic : ITableRow
{
    /// <summary>Voice line id.</summary>
    public int Id { get; set; }

    /// <summary>1: a public line offered to every hero.</summary>
    public int LineBelong { get; set; }

    public int LineType { get; set; }
    public int Condition { get; set; }
    public int ConditionValue { get; set; }
    [References<Resourcetration>] public int LineResource { get; set; }
    [References<Translate>] public int LineName { get; set; }
}
