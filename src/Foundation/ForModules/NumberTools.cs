/*
 * Scales a value, drops the fraction by going through an int, and divides back: 1.239 with two
 * decimals becomes 123 / 100 = 1.23.
 */
namespace Valley.Foundation;

/// <summary>Cuts decimals off; nothing is rounded.</summary>
public static class NumberTools
{
    public static float DoubleToFloat2(double d) => Cut(d, 100);

    public static float DoubleToFloat3(double d) => Cut(d, 1000);

    public static float DoubleToFloat4(double d) => Cut(d, 10000);

    /// <summary>
    /// Cuts towards zero, so -1.239 gives -1.23; a product beyond the int range stops at its limit.
    /// </summary>
    private static float Cut(double value, int scale) => int.CreateSaturating(value * scale) / (float)scale;
}
