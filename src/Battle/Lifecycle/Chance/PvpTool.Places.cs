/*
 * Turns draws from the battle's shared sequence into a point, which costs two, or a flat
 * direction, which costs one.
 */
namespace Valley.Battle;

/// <summary>Random places and directions.</summary>
public static partial class PvpTool
{
    public static SVector3 RandomCircleXZ(SVector3 center, int radius)
    {
        int angle = Random(0, 360);
        // Even distances, not even areas, so points crowd towards the center.
        int distance = Random(0, radius);
        return new(center.x + distance * CMath.Cos(angle) / 1000, 0, center.z + distance * CMath.Sin(angle) / 1000);
    }

    public static SVector3 RandomForwardXZ()
    {
        int angle = Random(0, 360);
        return new SVector3(CMath.Cos(angle), 0, CMath.Sin(angle)).normalized;
    }
}
