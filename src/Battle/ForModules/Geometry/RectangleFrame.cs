/*
 * Turns points about a rectangle's centre so that tests for upright boxes fit it. The constructor
 * works out sine and cosine once, and Take applies them to each point. Results stay in world
 * coordinates, with the height unchanged.
 */
namespace Valley.Battle;

/// <summary>Takes points into the frame in which a turned rectangle stands upright.</summary>
internal readonly struct RectangleFrame
{
    private readonly SVector3 _center;
    private readonly int _cos;
    private readonly int _sin;

    public RectangleFrame(SVector3 center, SVector3 direction)
    {
        _center = center;
        int heading = Heading(direction);
        _cos = CMath.Cos(heading);
        _sin = CMath.Sin(heading);
    }

    /// <summary>Whole degrees clockwise from forward, 0 to 359.</summary>
    public static int Heading(SVector3 direction)
    {
        // Angle does not tell left from right, so a negative x does: 90 to the left becomes 270.
        int angle = SVector3.Angle(new(direction.x, 0, direction.z), SVector3.forward);
        return direction.x < 0 ? 360 - angle : angle;
    }

    public SVector3 Take(SVector3 point)
    {
        int dx = point.x - _center.x;
        int dz = point.z - _center.z;
        // For a direction to the right, a point 5000 right of the centre lands 5000 forward of it.
        return new(
            (1000 * _center.x + _cos * dx - _sin * dz) / 1000,
            point.y,
            (1000 * _center.z + _cos * dz + _sin * dx) / 1000);
    }
}
