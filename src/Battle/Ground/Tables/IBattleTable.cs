/*
 * Lets TableBattleTool load and clear tables of different row types in one loop.
 */
namespace Valley.Battle;

internal interface IBattleTable
{
    void Load();

    void Clear();
}
