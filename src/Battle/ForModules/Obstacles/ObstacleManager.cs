using System.Diagnostics.CodeAnalysis;

namespace Valley.Battle;

/// <summary>
/// Which obstacle covers a point. Only the quarter of the map that holds the point is searched; an obstacle is filed
/// in the quarters of which it covers a corner.
/// </summary>
public sealed class ObstacleManager
{
    private ObstacleRegion[] _regions = [];

    public void Init(Map map)
    {
        int halfWidth = map.width / 4;
        int halfHeight = map.height / 4;
        _regions =
        [
            new(new(-halfWidth, 0, halfHeight), halfWidth, halfHeight),
            new(new(halfWidth, 0, halfHeight), halfWidth, halfHeight),
            new(new(-halfWidth, 0, -halfHeight), halfWidth, halfHeight),
            new(new(halfWidth, 0, -halfHeight), halfWidth, halfHeight),
        ];
    }

    public void AddObstacle(Obstacle obstacle)
    {
        TerrainSpositionInfo whole = obstacle.LogicBounds[0];
        foreach (ObstacleRegion region in _regions)
        {
            if (region.IsIncludeArea(Obstacle.CenterOf(whole), whole.Swidth / 2, whole.Sheight / 2))
            {
                region.AddObstacle(obstacle);
            }
        }
    }

    public bool IsCollide(SVector3 sPos, [NotNullWhen(true)] out Obstacle? obstacle)
    {
        obstacle = Array.Find(_regions, region => region.IsIncludePoint(sPos))?.FindAt(sPos);
        return obstacle is not null;
    }

    public void Clear() => Array.ForEach(_regions, region => region.Clear());
}
