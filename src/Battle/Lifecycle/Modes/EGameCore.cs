/*
 * Keys by which GameSystem stores its cores; their numbers don't set the running order.
 */
namespace Valley.Battle;

public enum EGameCore
{
    ENone = 0,
    EMachineGameCore = 1,
    EPortalAreaGame = 2,
    EPaperGame = 3,
    EBattleInfoGame = 4,
    ETowerGrowUpGame = 5,
    EFieldView = 6,
    ENoviceGuide = 8,
    E1v1 = 9,
    ENormalRule = 10,
    EAutoExp = 11,
}
