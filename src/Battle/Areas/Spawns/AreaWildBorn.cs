/*
 * Spawns an EWild unit with move speed 3000 through MonsterSpawn.InitData.
 */
namespace Valley.Battle;

[Area((int)EAreaType.EWildBorn)]
public sealed class AreaWildBorn : MonsterSpawn
{
    protected override EUnitType UnitType => EUnitType.EWild;

    protected override int MoveSpeed => 3000;
}
