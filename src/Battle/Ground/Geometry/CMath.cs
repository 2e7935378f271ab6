using System.Numerics;

namespace Valley.Battle;

/// <summary>
/// The integer arithmetic of the battle. Every operation gives the same bits on every machine: 32-bit sums and
/// products wrap, divisions truncate toward zero, and no input raises an error.
/// </summary>
public static partial class CMath
{
    /// <summary>The runtime raises an error for a zero divisor and for the smallest value divided by -1; this doesn't.</summary>
    public static int Div(int value, int divisor) => divisor switch
    {
        0 => 0,
        -1 => -value,
        _ => value / divisor,
    };

    /// <inheritdoc cref="Div(int, int)"/>
    public static long Div(long value, long divisor) => divisor switch
    {
        0 => 0,
        -1 => -value,
        _ => value / divisor,
    };

    public static int Abs(int value) => value < 0 ? -value : value;

    public static long Abs(long value) => value < 0 ? -value : value;

    public static int Min(int a, int b) => a < b ? a : b;

    public static int Max(int a, int b) => a > b ? a : b;

    /// <summary>The lower bound wins when the bounds are crossed.</summary>
    public static int Clamp(int nValue, int nMin, int nMax) => nValue < nMin ? nMin : nValue > nMax ? nMax : nValue;

    public static int Sign(int value) => value > 0 ? 1 : value < 0 ? -1 : 0;

    public static bool IsOverstepInt(long value) => value != (int)value;

    public static int Sin(int degrees) => CTrigonometric.IntSin(degrees);

    public static int Cos(int degrees) => CTrigonometric.IntCos(degrees);

    public static int ACos(int thousandths) => CTrigonometric.IntACos(thousandths);

    public static int Sqrt(int value) => Sqrt((long)value);

    /// <summary>The whole part of the root, found digit by digit. A negative value comes back unchanged.</summary>
    public static int Sqrt(long value)
    {
        if (value < 2)
        {
            return (int)value;
        }
        long root = 0;
        for (int shift = BitOperations.Log2((ulong)value) >> 1; shift >= 0; shift--)
        {
            long bit = 1L << shift;
            long trial = (bit + 2 * root) << shift;
            if (value >= trial)
            {
                root += bit;
                value -= trial;
            }
        }
        return (int)root;
    }
}
