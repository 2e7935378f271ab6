/*
 * Pins the integer vector arithmetic of SVector3, together with SQuaternion and SRect, in which a
 * direction has length 1000. Lengths, angles and products are cut to whole numbers, so several
 * expected values differ slightly from exact geometry. They are to be read as the defined results,
 * since a more precise formula would make these tests fail.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class SVector3Tests
{
    private static readonly SVector3 _right = SVector3.right;
    private static readonly SVector3 _forward = SVector3.forward;

    /// <summary>
    /// The length is cut to a whole number before dividing. For (1, 1, 0) it is 1, not 1.41, which
    /// gives 1000 on both axes; for (10, 10, 10) it is 17, and 10000 / 17 is 588. The pair in
    /// millions has squares far beyond an int.
    /// </summary>
    public static TheoryData<SVector3, SVector3> Normalized => new()
    {
        { new(3, 4, 0), new(600, 800, 0) },
        { new(1, 1, 0), new(1000, 1000, 0) },
        { new(10, 10, 10), new(588, 588, 588) },
        { new(0, 0, 0), new(0, 0, 0) },
        { new(-3000000, 0, 4000000), new(-600, 0, 800) },
    };

    [Theory]
    [MemberData(nameof(Normalized))]
    public void NormalizingGivesLength1000(SVector3 vector, SVector3 expected)
    {
        Assert.Equal(expected, vector.normalized);
        vector.Normalize();
        Assert.Equal(expected, vector);
    }

    [Fact]
    public void NormalizingOnTheGroundDropsTheHeight()
    {
        // Without its height nothing remains of this vector, and zero must stay zero instead of
        // failing in a division.
        SVector3 vector = new(0, 500, 0);
        vector.NormalizeXz();
        Assert.Equal(SVector3.zero, vector);
        Assert.Equal(new SVector3(600, 0, -800), new SVector3(3, 99, -4).normalizedXz);
    }

    [Fact]
    public void AnglesInWholeDegrees()
    {
        Assert.Equal(90, SVector3.Angle(_right, _forward));
        Assert.Equal(45, SVector3.Angle(_right, new(1000, 0, 1000)));
        // The exact angle is 179.4 degrees, but the small z is lost in whole numbers.
        Assert.Equal(180, SVector3.Angle(_right, new(-1000, 0, 10)));
        // A zero vector has no direction, and its angle to anything is taken as 0.
        Assert.Equal(0, SVector3.Angle(SVector3.zero, _forward));
        Assert.Equal(90, SVector3.SignedAngle(_forward, _right, SVector3.up));
        Assert.Equal(-90, SVector3.SignedAngle(_right, _forward, SVector3.up));
        // Five degrees apart still counts as the same direction and six does not; the height is
        // ignored.
        Assert.True(SVector3.ApproximatelyXZ(_forward, new(CMath.Sin(5), 300, CMath.Cos(5))));
        Assert.False(SVector3.ApproximatelyXZ(_forward, new(CMath.Sin(6), 300, CMath.Cos(6))));
    }

    [Fact]
    public void ACrossProductThatDoesNotFitIsOneAndSaysSo()
    {
        using LogCatcher log = new();
        // The x component would be 50000 * 50000 = 2500000000, more than an int can hold, so the
        // result is replaced by SVector3.one and an error is logged.
        Assert.Equal(SVector3.one, SVector3.Cross(new(0, 50000, 0), new(0, 0, 50000)));
        Assert.Equal(["数值越界，超Int"], log.Errors);
        // The product is not scaled back: 1000 * 1000 stays 1000000.
        Assert.Equal(new SVector3(0, 1000000, 0), SVector3.Cross(_forward, _right));
    }

    [Fact]
    public void TheTwoWaysToTurnGoOppositeWays()
    {
        // A quaternion works with half the angle. Sine and cosine of 45 degrees are both cut to
        // 707, so the turned vector misses (1000, 0, 0) slightly.
        Assert.Equal(new SVector3(999, 0, 2), SQuaternion.AngleAxis(90, SVector3.up) * _forward);
        Assert.Equal(new SVector3(0, 0, -1000), SQuaternion.AngleAxis(180, SVector3.up) * _forward);
        Assert.Equal(new SVector3(693, 0, 722), SQuaternion.AngleAxis(45, SVector3.up) * _forward);
        // Half of 45 is cut to 22 degrees, with sine 374 and cosine 927, so the quaternion really
        // turns by about 44 degrees.
        Assert.Equal(new SQuaternion(0, 374, 0, 927), SQuaternion.AngleAxis(45, SVector3.up));
        // The pivot comes first and the point second. The offset (0, 0, 1000) turns to (-1000, 0,
        // 0), left where the quaternion turns right, and the height of the result is 0.
        Assert.Equal(new SVector3(-990, 0, 20), SVector3.RotateAroundPoint(new(10, 70, 20), new(10, 30, 1020), 90));
    }

    [Fact]
    public void MovingAndTurningToward()
    {
        Assert.Equal(new SVector3(300, 0, 400), SVector3.MoveTowards(SVector3.zero, new(3000, 0, 4000), 500));
        // A step as long as the remaining way lands exactly on the target.
        Assert.Equal(new SVector3(3, 0, 4), SVector3.MoveTowards(SVector3.zero, new(3, 0, 4), 5));
        Assert.Equal(new SVector3(866, 0, 500), SVector3.RotateTowards(_right, _forward, 30, 0));
        // The last argument limits the change in length: from 1000 toward 2000, but by no more
        // than 200.
        Assert.Equal(new SVector3(0, 0, 1200), SVector3.RotateTowards(_right, new(0, 0, 2000), 90, 200));
        // Between exactly opposite directions either side would do; the turn goes by way of
        // forward.
        Assert.Equal(_forward, SVector3.RotateTowards(_right, -_right, 90, 0));
    }

    [Fact]
    public void Interpolation()
    {
        SVector3 from = new(0, 0, -10);
        SVector3 dest = new(1001, 0, 10);
        Assert.Equal(from, SVector3.Lerp(from, dest, -5));
        Assert.Equal(dest, SVector3.Lerp(from, dest, 1000));
        // Half of 1001 is cut to 500. Factors below 0 or from 1000 on give the ends themselves.
        Assert.Equal(new SVector3(500, 0, 0), SVector3.Lerp(from, dest, 500));
    }

    [Fact]
    public void Texts()
    {
        Assert.Equal("1000, 0, -250", new SVector3(1000, 0, -250).ToString());
        // The text starts with w, here 1000, although the constructor takes it last.
        Assert.Equal("1000,0, 0, 0", new SQuaternion(0, 0, 0, 1000).ToString());
        Assert.Equal("1, 2, 3, 4", new SRect(1, 2, 3, 4).ToString());
    }

    [Fact]
    public void ARectangleMovesByItsCentreAndGrowsByItsEdge()
    {
        SRect rect = new(-10, 0, 5, -3);
        // Half of 5 is cut to 2 and half of -3 to -1, hence -10 + 2 and 0 - 1.
        Assert.Equal((-8, -1), (rect.xCenter, rect.yCenter));
        // Setting xMax keeps xMin and widens the rectangle to 20. Its centre is then already at 0,
        // so the next assignment must change nothing.
        rect.xMax = 10;
        rect.xCenter = 0;
        Assert.Equal((-10, 20, 10), (rect.xMin, rect.width, rect.xMax));
    }
}
