namespace Valley.Client;

public sealed partial class UIWidget_BattleOver
{
    /// <summary>What a player is honoured for, in the order of the medals.</summary>
    public enum EIconType
    {
        FirstBlood = 0,
        DoubleKill = 1,
        Triplekill = 2,
        GodLike = 3,
        MostGold = 4,
        MostTopple = 5,
        MostDamage = 6,
        MostTakeDamage = 7,
        MostKill = 8,
    }
}
