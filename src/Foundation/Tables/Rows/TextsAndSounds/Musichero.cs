/*
 * Ties a skin and its hero to Resourcetration ids, with single ids for the attack, skill and death
 * lines and lists for the interactions, which are stored as JSON cells.
 */
namespace Valley.Foundation;

/// <summary>Voice lines of a hero skin.</summary>
public sealed record Musichero : ITableRow
{
    /// <summary>Line set id.</summary>
    public int Id { get; set; }

    [References<Heroskin>] public int SkinId { get; set; }
    [References<Hero>] public int HeroId { get; set; }
    [References<Resourcetration>] public int AtkLine { get; set; }
    [References<Resourcetration>] public int Skill01Line { get; set; }
    [References<Resourcetration>] public int DeadLine { get; set; }
    [References<Resourcetration>] public int SKill03Line { get; set; }

    /// <summary>Lobby interaction lines.</summary>
    [References<Resourcetration>]
    public List<int> InteractionLine01 { get; set; } = [];

    /// <summary>
    /// No reference is declared here, so TableColumn.References is null for this list.
    /// </summary>
    public List<int> InteractionLine02 { get; set; } = [];
    public List<int> InteractionLine03 { get; set; } = [];
}
