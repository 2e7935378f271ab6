namespace Valley.BattleView;

/// <summary>What a battle scene plays that is started on its own.</summary>
public enum MobaGameMode
{
    Default = 0,
    NoviceGuide = 2,
    P1V1 = 3,
}
