/*
 * Checks the conversion between logic vectors in whole millimetres and view vectors in metres, and
 * the tolerance of the comparisons with zero in CMath.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;

namespace Valley.Tests.BattleView;

public class ViewVectorsTests
{
    [Fact]
    public void MillimetresBecomeMetresAndBack()
    {
        SVector3 place = new(2000, -250, 40000);
        Assert.Equal(new Vector3(2, -0.25f, 40), place.ToViewVector(0.001f));
        Assert.Equal(place, place.ToViewVector(0.001f).ToLogicVector(1000));
        // Fractions are cut off towards zero, so -1999.9 becomes -1999, and what doesn't fit into
        // an int stops at its limits.
        Assert.Equal(new SVector3(-1999, int.MaxValue, int.MinValue), new Vector3(-1.9999f, 3e9f, float.NegativeInfinity).ToLogicVector(1000));
        Assert.Equal(0, new Vector3(float.NaN, 0, 0).ToLogicVector(1000).x);
    }

    /// <summary>
    /// The tolerance includes its bound: 0.0001 is still zero, 0.00011 is not.
    /// </summary>
    [Theory]
    [InlineData(0.0001f, true)]
    [InlineData(-0.0001f, true)]
    [InlineData(0.00011f, false)]
    public void ALittleIsZero(float value, bool isZero) => Assert.Equal((isZero, isZero), (CMath.IsZero(value), CMath.Equals(value, 0f)));
}
