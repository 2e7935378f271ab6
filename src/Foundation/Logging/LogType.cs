namespace Valley.Foundation;

[Flags]
public enum LogType
{
    /// <summary>Nearly every line of the game, those of the battle too.</summary>
    UI = 1,
    /// <summary>Hits, chance, and how a battle begins and ends.</summary>
    Battle = 2,
    Msg = 4,
    DB = 8,
    All = UI | Battle | Msg | DB,
}
