namespace Valley.Foundation;

/// <summary>Sounds of a tower skin.</summary>
public sealed record Musicpagoda : ITableRow
{
    /// <summary>Sound set id.</summary>
    public int Id { get; set; }

    [References<Resourcetration>] public int BuildSound { get; set; }
    [References<Resourcetration>] public int AttackSound { get; set; }
    [References<Resourcetration>] public int DestroySound { get; set; }
}
