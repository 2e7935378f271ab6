/*
 * Selects which game system MobaGameSys creates when a battle loads.
 */
namespace Valley.Battle;

public enum EBattleMode
{
    /// <summary>The sandbox.</summary>
    EDefault = 0,
    ESever3v3 = 1,
    ENoviceGuide = 3,
    EServer1v1 = 11,
}
