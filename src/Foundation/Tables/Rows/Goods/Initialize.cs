namespace Valley.Foundation;

/// <summary>Initial values of an account (currencies, heroes, pets, items, portraits, frames, kill-broadcast styles, emotes, voice lines); the client reads row 1 and only its Face and Line.</summary>
public sealed record Initialize : ITableRow
{
    public int Id { get; set; }
    public int Gold { get; set; }
    public int Diamond { get; set; }
    public int ActivityMoney { get; set; }
    [References<Hero>] public List<int> Hero { get; set; } = [];
    [References<Pet>] public List<int> Pet { get; set; } = [];
    [References<Item>] public List<int> Item { get; set; } = [];
    [References<Portrait>] public List<int> Portrait { get; set; } = [];
    [References<Portraitframe>] public List<int> PortraitFrame { get; set; } = [];
    [References<Ingameperformance>] public List<int> IngamePerformance { get; set; } = [];

    /// <summary>Emote ids that fill a hero's emote slots in order when the hero is shown without player data.</summary>
    [References<Publicface>]
    public List<int> Face { get; set; } = [];

    /// <summary>Voice line ids that fill the same slots' voice lines in order.</summary>
    [References<Musicpublic>]
    public List<int> Line { get; set; } = [];
}
