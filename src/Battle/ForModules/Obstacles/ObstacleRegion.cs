/*
 * Pairs one rectangle with a list of obstacles: the area test tells whether an obstacle belongs
 * here, the point test whether this list is worth searching.
 */
namespace Valley.Battle;

/// <summary>A quarter of the map and the obstacles filed there.</summary>
internal sealed class ObstacleRegion(SVector3 m_sCenter, int m_nHalfWidth, int m_nHalfHeight)
{
    private readonly List<Obstacle> _obstacles = [];

    public bool IsIncludePoint(SVector3 sPos) =>
        CPhysics.CheckAabbAndPos(m_sCenter, m_nHalfWidth, m_nHalfHeight, sPos);

    public bool IsIncludeArea(SVector3 sPos, int halfWidth, int halfHeight) =>
        CPhysics.CheckRectangleAndRectangle(m_sCenter, m_nHalfWidth, m_nHalfHeight, sPos, halfWidth, halfHeight);

    public void AddObstacle(Obstacle obstacle) => _obstacles.Add(obstacle);

    public void Clear() => _obstacles.Clear();

    /// <summary>
    /// Asks in the order of filing, so the earliest wins where several overlap.
    /// </summary>
    public Obstacle? FindAt(SVector3 sPos) => _obstacles.Find(obstacle => obstacle.IsCollide(sPos));
}
