/*
 * Works out sine and cosine from a table of one quarter turn, and the inverses from a second table
 * built out of it when the class is initialised. IntSin folds an angle into the quarter and
 * restores the sign; the cosine is the sine 90 degrees further on. IntASin looks up the second
 * table, and IntACos is its complement to 90.
 */
namespace Valley.Battle;

/// <summary>Sine and cosine of whole degrees in thousandths, and their inverses, from one table.</summary>
public static class CTrigonometric
{
    private static readonly byte[] _arcSine = BuildArcSine();

    /// <summary>1000 * sin(k degrees), rounded down, for k = 0 to 90.</summary>
    public static ReadOnlySpan<int> SinTable =>
    [
        0, 17, 34, 52, 69, 87, 104, 121, 139, 156,
        173, 190, 207, 224, 241, 258, 275, 292, 309, 325,
        342, 358, 374, 390, 406, 422, 438, 453, 469, 484,
        500, 515, 529, 544, 559, 573, 587, 601, 615, 629,
        642, 656, 669, 681, 694, 707, 719, 731, 743, 754,
        766, 777, 788, 798, 809, 819, 829, 838, 848, 857,
        866, 874, 882, 891, 898, 906, 913, 920, 927, 933,
        939, 945, 951, 956, 961, 965, 970, 974, 978, 981,
        984, 987, 990, 992, 994, 996, 997, 998, 999, 999,
        1000,
    ];

    public static int IntSin(int value)
    {
        // The smallest int stays negative under Abs; the cast to uint turns it into its true size
        // before the remainder.
        int angle = (int)((uint)CMath.Abs(value) % 360);
        // An angle of 200 reads entry 20 and gives -342.
        int sine = angle switch
        {
            >= 271 => -SinTable[360 - angle],
            >= 181 => -SinTable[angle - 180],
            >= 91 => SinTable[180 - angle],
            _ => SinTable[angle],
        };
        return value < 0 ? -sine : sine;
    }

    public static int IntCos(int value) => IntSin(value + 90);

    /// <summary>The largest angle whose sine does not exceed the value, -90 to 90 degrees.</summary>
    public static int IntASin(int value)
    {
        if (value > 999)
        {
            return 90;
        }
        if (value < -999)
        {
            return -90;
        }
        // Negative values mirror positive ones: 499 gives 29 and -499 gives -29.
        return value < 0 ? -_arcSine[-value] : _arcSine[value];
    }

    public static int IntACos(int value) => 90 - IntASin(value);

    private static byte[] BuildArcSine()
    {
        byte[] angles = new byte[1000];
        byte angle = 0;
        for (int sine = 0; sine < angles.Length; sine++)
        {
            // Sines never fall along the table, so the angle only moves forward. At 500 it reaches
            // 30, since the next entry is 515. It stops before the end, because the last entry,
            // 1000, exceeds every sine tried.
            while (SinTable[angle + 1] <= sine)
            {
                angle++;
            }
            angles[sine] = angle;
        }
        return angles;
    }
}
