/*
 * Pins the integer arithmetic of CMath, where angles are whole degrees and sines, ratios and
 * interpolation factors are thousandths. The expected values record how results are cut and what
 * happens at the ends of the number range, so a change in rounding by a single unit shows up here.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class CMathTests
{
    /// <summary>
    /// Sines are cut toward zero: 999.8 for 91 degrees gives 999, and -17.5 for 181 degrees gives
    /// -17. Angles beyond a full turn wrap, so 450 acts as 90 and -390 as -30.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 500)]
    [InlineData(91, 999)]
    [InlineData(135, 707)]
    [InlineData(180, 0)]
    [InlineData(181, -17)]
    [InlineData(270, -1000)]
    [InlineData(271, -999)]
    [InlineData(359, -17)]
    [InlineData(450, 1000)]
    [InlineData(-30, -500)]
    [InlineData(-390, -500)]
    public void SineOfAnyWholeAngle(int degrees, int sine)
    {
        Assert.Equal(sine, CMath.Sin(degrees));
        Assert.Equal(sine, CMath.Cos(degrees - 90));
    }

    /// <summary>
    /// The arc sine is the largest whole angle whose cut sine does not exceed the ratio: 499 gives
    /// 29, and 999 gives 89 because 88 and 89 degrees both have the sine 999. Negative ratios
    /// mirror this, ratios beyond 1000 count as 1000, and the arc cosine is 90 minus the arc sine.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 90)]
    [InlineData(17, 1, 89)]
    [InlineData(18, 1, 89)]
    [InlineData(499, 29, 61)]
    [InlineData(500, 30, 60)]
    [InlineData(707, 45, 45)]
    [InlineData(998, 87, 3)]
    [InlineData(999, 89, 1)]
    [InlineData(1000, 90, 0)]
    [InlineData(5000, 90, 0)]
    [InlineData(-500, -30, 120)]
    [InlineData(-999, -89, 179)]
    [InlineData(-1000, -90, 180)]
    public void AnglesOfARatio(int thousandths, int arcSine, int arcCosine)
    {
        Assert.Equal(arcSine, CMath.ASin(thousandths));
        Assert.Equal(arcCosine, CMath.ACos(thousandths));
    }

    /// <summary>
    /// Negative input comes back unchanged. 4611686014132420609 is 2147483647 squared, the last
    /// root that fits an int; the root of long.MaxValue, 3037000499, wraps to -1257966797.
    /// </summary>
    [Theory]
    [InlineData(-5, -5)]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    [InlineData(8, 2)]
    [InlineData(9, 3)]
    [InlineData(999999, 999)]
    [InlineData(1000000, 1000)]
    [InlineData(4611686014132420609, 2147483647)]
    [InlineData(4611686014132420608, 2147483646)]
    [InlineData(long.MaxValue, -1257966797)]
    public void RootsAreRoundedDownAndWrap(long value, int root) => Assert.Equal(root, CMath.Sqrt(value));

    [Fact]
    public void NoDivisionFails()
    {
        // Dividing a number by zero gives 0, but dividing a vector by zero leaves the vector as it
        // was.
        Assert.Equal(0, CMath.Div(7, 0));
        Assert.Equal(0L, CMath.Div(7L, 0L));
        // The true quotient is one above the largest int, so the result wraps back to the dividend
        // instead of throwing.
        Assert.Equal(int.MinValue, CMath.Div(int.MinValue, -1));
        Assert.Equal(long.MinValue, CMath.Div(long.MinValue, -1L));
        Assert.Equal(-2, CMath.Div(-7, 3));
        Assert.Equal(new SVector3(5, -7, 9), new SVector3(5, -7, 9) / 0);
        // This angle is an exact negative multiple of 360 close to the lowest int.
        Assert.Equal(0, CMath.Sin(int.MinValue + 128));
    }

    [Fact]
    public void BoundsAndSteps()
    {
        // With the bounds swapped, 5 is below the lower bound 10, and that bound wins.
        Assert.Equal(10, CMath.Clamp(5, 10, 0));
        Assert.Equal(200, CMath.Lerp(100, 200, 1500));
        Assert.Equal(100, CMath.Lerp(100, 200, -1));
        // -7 * 500 / 1000 is -3.5 and is cut toward zero.
        Assert.Equal(-3, CMath.Lerp(0, -7, 500));
        Assert.False(CMath.IsOverstepInt(int.MaxValue));
        // The long literal makes the sum a long; as an int it would wrap before the check.
        Assert.True(CMath.IsOverstepInt(int.MaxValue + 1L));
        Assert.True(CMath.IsOverstepInt(int.MinValue - 1L));
    }
}
