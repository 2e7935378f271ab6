/*
 * Gives CMath 64-bit Min, Max and Clamp, and integer Lerp and ASin that count in thousandths:
 * Lerp(10, 20, 500) is 15, and a t outside 0 to 1000 stops at the nearer end.
 */
namespace Valley.Battle;

public static partial class CMath
{
    public const int INT_MAX = int.MaxValue;
    public const uint UINT_MAX = uint.MaxValue;

    public static long Min(long a, long b) => a < b ? a : b;

    public static long Max(long a, long b) => a > b ? a : b;

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static long Clamp(long nValue, long nMin, long nMax) => nValue < nMin ? nMin : nValue > nMax ? nMax : nValue;

    /// <summary>Interpolates by thousandths.</summary>
    public static int Lerp(int nBegin, int nDest, int t) => nBegin + Clamp(t, 0, 1000) * (nDest - nBegin) / 1000;

    public static int ASin(int thousandths) => CTrigonometric.IntASin(thousandths);
}
