namespace Valley.Battle;

public static class Ratio
{
    /// <summary>
    /// So many thousandths of a value. The product has 64 bits: hit points count in thousandths too, and a strong hit
    /// times a ratio passes the range of an int.
    /// </summary>
    public static int Of(int value, int thousandths) => (int)((long)value * thousandths / 1000);
}
