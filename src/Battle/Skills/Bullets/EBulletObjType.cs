namespace Valley.Battle;

/// <summary>The kinds of bullet. The values are those of the game's data and leave gaps.</summary>
public enum EBulletObjType
{
    EBulletTarget = 0,
    EBulletForward = 1,
    EBulletCircleAoe = 12,
    EBulletSurround = 13,
    EBulletRectangleAoe = 15,
}
