namespace Valley.Battle;

/// <summary>What blocks a cell. A query's mask chooses the kinds that block it.</summary>
public static class ObstacleType
{
    public const byte StaticObstacle = 1;
    public const byte DynamicObstacleUnit = 2;
    public const byte DynamicObstacleSide = 4;
    public const byte All = 255;
}
