/*
 * Pins the overlap, distance and cutting checks of CPhysics, which work on the ground plane:
 * points differ in height in several cases without changing the answer. Rectangles are given by a
 * centre and half extents, directions have length 1000, and coordinates are integers. Most cases
 * sit one unit to either side of a border, because whether a touch counts differs from check to
 * check.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class CPhysicsTests
{
    private static readonly SVector3 _origin = SVector3.zero;
    private static readonly SVector3 _forward = SVector3.forward;
    private static readonly SVector3 _right = SVector3.right;

    [Fact]
    public void ATouchCountsForPointsButNotForCircles()
    {
        // The radii add up to 1000, so circles exactly 1000 apart do not meet and 999 apart they
        // do; the height of 7000 is ignored.
        Assert.False(CPhysics.CheckCircleAndCircle(_origin, 500, new(1000, 7000, 0), 500));
        Assert.True(CPhysics.CheckCircleAndCircle(_origin, 500, new(999, 7000, 0), 500));
        Assert.True(CPhysics.CheckCircleAndPos(_origin, 500, new(0, 7000, 500)));
        // A point on the corner of the box still counts as inside.
        Assert.True(CPhysics.CheckAabbAndPos(_origin, 100, 200, new(-100, 0, 200)));
        Assert.False(CPhysics.CheckAabbAndPos(_origin, 100, 200, new(-101, 0, 200)));
    }

    [Fact]
    public void ATurnedRectangleIsLongAlongItsDirection()
    {
        // The 2000 is measured along the direction and the 100 across it, so facing right, 1500 on
        // x is inside and 1500 on z is outside.
        Assert.True(CPhysics.CheckRectangleAndPos(_origin, _right, 100, 2000, new(1500, 0, 0)));
        Assert.False(CPhysics.CheckRectangleAndPos(_origin, _right, 100, 2000, new(0, 0, 1500)));
        // This direction has length 1414 rather than 1000. The point lies 1414 along it, within
        // 2000, while its mirror image in the next check lies 1414 across it, beyond 100.
        Assert.True(CPhysics.CheckRectangleAndPos(_origin, new(-1000, 0, 1000), 100, 2000, new(-1000, 0, 1000)));
        Assert.False(CPhysics.CheckRectangleAndPos(_origin, new(-1000, 0, 1000), 100, 2000, new(1000, 0, 1000)));
    }

    /// <summary>A rectangle of 200 x 4000 that faces right, and a circle of radius 300.</summary>
    [Theory]
    [InlineData(0, 400, true)]
    [InlineData(0, 401, false)]
    [InlineData(2300, 0, true)]
    [InlineData(2301, 0, false)]
    [InlineData(2200, 300, true)]
    [InlineData(2220, 320, false)]
    [InlineData(-2200, -300, true)]
    public void RectangleAndCircle(int x, int z, bool meets)
    {
        // Touching counts: 100 + 300 = 400 at the side and 2000 + 300 = 2300 at the end. Corners
        // are round: (2200, 300) is 283 from the corner (2000, 100) and meets, (2220, 320) is 311
        // away and does not.
        Assert.Equal(meets, CPhysics.CheckRectangleAndCircle(_origin, _right, 100, 2000, new(x, 0, z), 300));
        // The second variant has to give the same answers as the first in all these cases.
        Assert.Equal(meets, CPhysics.CheckRectangleAndCircle2(_origin, _right, 100, 2000, new(x, 0, z), 300));
    }

    /// <summary>A quarter that opens forward with radius 2000, and a circle of radius 300.</summary>
    [Theory]
    [InlineData(0, 1900, true)]
    [InlineData(0, 2300, true)]
    [InlineData(0, 2301, false)]
    [InlineData(1100, 1000, true)]
    [InlineData(-1100, 1000, true)]
    [InlineData(1600, 1000, false)]
    [InlineData(0, -299, true)]
    [InlineData(0, -400, false)]
    public void SectorAndCircle(int x, int z, bool meets) =>
        Assert.Equal(meets, CPhysics.CheckCircleAndSector(new(x, 500, z), 300, _origin, _forward, 2000, 90));

    /// <summary>
    /// The arc is outside and the straight sides are inside: 1999 ahead counts and 2000 does not,
    /// while (1000, 1000) lies exactly at 45 degrees, half of the opening, and counts. The tip
    /// counts too.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1999, true)]
    [InlineData(0, 2000, false)]
    [InlineData(1000, 1000, true)]
    [InlineData(1100, 1000, false)]
    public void SectorAndPoint(int x, int z, bool isInside) =>
        Assert.Equal(isInside, CPhysics.CheckSectorAndPos(_origin, _forward, 2000, 90, new(x, 0, z)));

    /// <summary>A ray toward a box from x = -100 to 100 and z = -200 to 200.</summary>
    [Theory]
    [InlineData(-1100, 0, 1, 0, 1000, 1000)]
    [InlineData(-1100, 0, 1, 0, 999, -1)]
    [InlineData(-1100, 0, -1, 0, 5000, -1)]
    [InlineData(0, 0, 0, -1, 5000, 200)]
    [InlineData(0, 201, 1, 0, 5000, -1)]
    [InlineData(-1100, 1100, 1, -1, 5000, 1414)]
    [InlineData(50, 50, 0, 0, 5000, 0)]
    public void DistanceToABox(int x, int z, int directionX, int directionZ, int maxDistance, int distance) => Assert.Equal(
        distance, CPhysics.CheckAabbAndLine(_origin, 100, 200, new(x, 0, z), new(1000 * directionX, 0, 1000 * directionZ), maxDistance));

    [Fact]
    public void SegmentsAreCutWhereTheyMeetAShape()
    {
        // The offset is passed by reference and shortened to the point of contact. The rectangle's
        // side is at z = -100, so from z = -1100 a way of 5000 is cut to 1000.
        SVector3 offset = new(0, 0, 5000);
        Assert.True(CPhysics.CheckRectangleAndLine(_origin, _right, 100, 2000, new(0, 0, -1100), ref offset));
        Assert.Equal(1000, offset.magnitude);

        // The height of 700 plays no part in the contact and is gone from the shortened offset.
        offset = new(0, 700, 5000);
        Assert.True(CPhysics.CheckCircleAndLine(new(0, 0, -1100), ref offset, _origin, 100));
        Assert.Equal(new SVector3(0, 0, 1000), offset);

        // From z = -1100 this way ends at -200, short of the circle's rim at -100, and a miss must
        // leave the offset untouched.
        offset = new(0, 0, 900);
        Assert.False(CPhysics.CheckCircleAndLine(new(0, 0, -1100), ref offset, _origin, 100));
        Assert.Equal(new SVector3(0, 0, 900), offset);
    }

    [Fact]
    public void DistanceFromALine()
    {
        // The two points define an endless line, not a segment: z = 9000 is far past the second
        // point, yet only the 300 to the side counts.
        Assert.Equal(300, CPhysics.DistanceFromPointToLine(new(300, 0, 9000), _origin, _forward));
        // Two equal points give no direction, and the answer is 0.
        Assert.Equal(0, CPhysics.DistanceFromPointToLine(new(300, 0, 9000), _forward, _forward));
    }

    [Fact]
    public void OfTwoRectanglesTheFirstMustHaveAnEdgeInside()
    {
        Assert.True(CPhysics.CheckRectangleAndRectangle(_origin, 100, 100, new(150, 0, 150), 100, 100));
        // The second rectangle begins at x = 100, just where the first ends, and this touch does
        // not count.
        Assert.False(CPhysics.CheckRectangleAndRectangle(_origin, 100, 100, new(200, 0, 150), 100, 100));
        // The order of arguments matters: a first rectangle that encloses the second has no edge
        // inside it and gives false, while the swapped call gives true.
        Assert.False(CPhysics.CheckRectangleAndRectangle(_origin, 500, 500, _origin, 100, 100));
        Assert.True(CPhysics.CheckRectangleAndRectangle(_origin, 100, 100, _origin, 500, 500));
    }
}
