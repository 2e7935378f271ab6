/*
 * Groups three shapes of picture as Resourcetration ids, so that a Hero row needs only one id,
 * FineArts.
 */
namespace Valley.Foundation;

/// <summary>Pictures of a hero.</summary>
public sealed record Heroicon : ITableRow
{
    /// <summary>Picture set id.</summary>
    public int Id { get; set; }

    [References<Resourcetration>] public int IconRectangle { get; set; }
    [References<Resourcetration>] public int IconSquare { get; set; }
    [References<Resourcetration>] public int IconRound { get; set; }
}
