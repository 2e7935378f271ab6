/*
 * Sorts map elements by kind; System.Text.Json reads enums as numbers by default, so changing a
 * value changes what existing map files mean.
 */
namespace Valley.Battle;

/// <summary>What a map element makes.</summary>
public enum ETileType
{
    ENone = 0,
    EBase = 1,
    EBorn = 2,
    EWild = 3,
    EProp = 4,
    EGrass = 5,
    EAtkTower = 6,
    EDefTower = 7,
    ENeutralGuard = 8,
    EMachine = 9,
    EScarecrow = 10,
    EDrawingBorn = 11,
    EFireTrap = 12,
    EWallThornTrap = 13,
    ESpikeTrap = 14,
    ERockfall = 15,
    ERockfallSwitch = 16,
    EPortal = 17,
    EAirWall = 18,
    EDamageEObstacle = 254,
    EObstacle = 255,
}
