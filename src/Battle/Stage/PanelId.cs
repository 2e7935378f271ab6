namespace Valley.Battle;

/// <summary>The numbers of the battle's panels. A higher one lies farther in front.</summary>
public static class PanelId
{
    public const int LifeBars = 0, Controls = 1, Minimap = 2, Duel = 3, Score = 4, Emotes = 6, Surrender = 7, Broadcasts = 8, Death = 9;
    public const int Settings = 11, Begin = 12, End = 13, CatchingUp = 14;
}
