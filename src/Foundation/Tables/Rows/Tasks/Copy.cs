namespace Valley.Foundation;

/// <summary>Game modes (maps) offered in the lobby.</summary>
public sealed record Copy : ITableRow
{
    /// <summary>Mode id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";

    /// <summary>Display order.</summary>
    public int Arrange { get; set; }

    [References<Copyattribute>] public int IdChild { get; set; }
}
