namespace Valley.Foundation;

/// <summary>Portrait frames.</summary>
public sealed record Portraitframe : ITableRow
{
    public int Id { get; set; }
    [References<Translate>] public int PortraitFrameName { get; set; }
    public int ProtraitFrameType { get; set; }
    public int Condition { get; set; }
    public int ConditionValue { get; set; }
    [References<Resourcetration>] public int PortraitFrameResource { get; set; }
    [References<Translate>] public int PortraitFrameDescription { get; set; }
}
