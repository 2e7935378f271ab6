namespace Valley.Foundation;

/// <summary>Kill-broadcast styles.</summary>
public sealed record Ingameperformance : ITableRow
{
    /// <summary>Style id.</summary>
    public int Id { get; set; }

    [References<Translate>] public int PerformanceName { get; set; }
    public int PerformanceType { get; set; }
    public int Condition { get; set; }
    public int ConditionValue { get; set; }
    [References<Resourcetration>] public int PictureResoure { get; set; }
    [References<Resourcetration>] public int PictureResoure1 { get; set; }
    public int SoundResource { get; set; }
}
