namespace Valley.Foundation;

/// <summary>Animation resource ids of turret models. The client does not read it.</summary>
public sealed record Pagodaanimation : ITableRow
{
    public int Id { get; set; }
    public int LowPolygonModel { get; set; }
    public int HighPolygonModel { get; set; }
    public int Attack { get; set; }
    public int HitEffect { get; set; }
    public int Build { get; set; }
    public int Destroy { get; set; }
    public int Show { get; set; }
}
