namespace Valley.Foundation;

/// <summary>Pet pictures. The client does not read it.</summary>
public sealed record Peticon : ITableRow
{
    public int Id { get; set; }
    public int IconSquare { get; set; }
}
