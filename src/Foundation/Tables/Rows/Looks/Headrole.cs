namespace Valley.Foundation;

/// <summary>Portrait entries with a name, an unlock condition and a resource path. The client does not read it.</summary>
public sealed record Headrole : ITableRow
{
    public double Id { get; set; }
    public double Type { get; set; }
    public string Name { get; set; } = "";
    public double LockOpenSystem { get; set; }
    public double ConditionParam { get; set; }
    public string ResurcePath { get; set; } = "";
    public string Access { get; set; } = "";
}
