namespace Valley.Battle;

public static class UnitTypeTool
{
    /// <summary>Units whose sounds stand in the monster sound table.</summary>
    public const int MonsterUnitType = (int)(EUnitType.EWild | EUnitType.EGuard | EUnitType.ETower
        | EUnitType.EBase | EUnitType.EAtkTower | EUnitType.EScarecrow);

    /// <summary>The towers and bases of a map.</summary>
    public const int TowerUnitType = (int)(EUnitType.ETower | EUnitType.EBase | EUnitType.EAtkTower);

    /// <summary>All that is built, the heroes' turrets included.</summary>
    public const int BuiltUnitType = TowerUnitType | (int)EUnitType.EArtificialGun;
}
