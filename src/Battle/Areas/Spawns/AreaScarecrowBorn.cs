/*
 * Spawns an EScarecrow unit with move speed 0 through MonsterSpawn.InitData.
 */
namespace Valley.Battle;

[Area((int)EAreaType.EScarecrowBorn)]
public sealed class AreaScarecrowBorn : MonsterSpawn
{
    protected override EUnitType UnitType => EUnitType.EScarecrow;

    protected override int MoveSpeed => 0;
}
