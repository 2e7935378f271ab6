namespace Valley.Battle;

/// <summary>Whom a skill or search means, seen from the unit that asks.</summary>
public enum ETargetType
{
    ENone = 0,
    ESelf = 1,
    EEnemyAll = 2,
    EOurAll = 3,
    EOurUnit = 4,
}
