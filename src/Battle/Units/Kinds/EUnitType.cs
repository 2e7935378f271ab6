namespace Valley.Battle;

/// <summary>Kinds of units. Each is one bit, so a mask is a sum of kinds.</summary>
[Flags]
public enum EUnitType
{
    ENone = 0,
    EHero = 1,
    EWild = 2,
    EGuard = 4,
    ETower = 8,
    EBase = 16,
    EArtificialGun = 32,
    EAtkTower = 64,
    EScarecrow = 128,
    ESummon1 = 256,
    ENatual = 512,
}
