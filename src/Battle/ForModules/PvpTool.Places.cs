namespace Valley.Battle;

/// <summary>Random places and directions.</summary>
public static partial class PvpTool
{
    private const int TriesInRect = 5;
    private const int WayToFreeGround = 10000;

    public static SVector3 RandomCircleXZ(SVector3 center, int radius)
    {
        int angle = Random(0, 360);
        int distance = Random(0, radius);
        return new(center.x + distance * CMath.Cos(angle) / 1000, 0, center.z + distance * CMath.Sin(angle) / 1000);
    }

    /// <summary>A place on the circle itself, which stands upright: on a picture, not on the ground.</summary>
    public static SVector3 GetRandomCirclePos(SVector3 center, int radius)
    {
        int angle = Random(0, 360);
        return new(center.x + radius * CMath.Cos(angle) / 1000, center.y + radius * CMath.Sin(angle) / 1000, 0);
    }

    public static SVector3 RandomForwardXZ()
    {
        int angle = Random(0, 360);
        return new SVector3(CMath.Cos(angle), 0, CMath.Sin(angle)).normalized;
    }

    /// <summary>A place on free ground inside the rectangle; its centre when none is found soon.</summary>
    public static SVector3 RandomInSRect(SRect rect)
    {
        for (int i = 0; i < TriesInRect; i++)
        {
            int x = Random(rect.xMin, rect.xMax);
            int z = Random(rect.yMin, rect.yMax);
            SVector3 pos = new(x, 0, z);
            BattleScene.instance.PathFinding.SamplePosition(ref pos, WayToFreeGround, ObstacleType.All);
            if (pos.x > rect.xMin && pos.x < rect.xMax && pos.z > rect.yMin && pos.z < rect.yMax)
            {
                return pos;
            }
        }
        return new(rect.xCenter, 0, rect.yCenter);
    }
}
