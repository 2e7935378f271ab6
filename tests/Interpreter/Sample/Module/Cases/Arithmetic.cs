/*
 * Tests operators, conversions, comparisons, overflow checks and loops, each case folding its
 * results into one value to compare. The operands mostly sit in locals, which are not constant
 * expressions, so the work is left to run time.
 */
namespace Sample.Cases;

public static class Arithmetic
{
    public static object Kinds()
    {
        int a = 17, b = -5;
        uint u = 4_000_000_000;
        long l = long.MaxValue - 3;
        float f = 7.25f;
        double d = 0.1;
        byte small = 250;
        // 260 does not fit a byte and wraps to 4.
        small += 10;
        return $"{a / b} {a % b} {a << 3} {b >> 1} {b >>> 28} {a & b} {a | 8} {a ^ b} {~a} {-b} {u / 3} {u % 7} {u >> 4} {l + 2} {f * 2} {d + 0.2:R} {small}";
    }

    public static object Conversions()
    {
        int wide = 70_000;
        double real = -3.99;
        float half = 2.5f, far = 3e9f;
        uint big = uint.MaxValue;
        char letter = 'A';
        letter++;
        // 70,000 becomes 4464 as a short and 112 as a byte. C# leaves (short)far and (byte)-far
        // unspecified, as 3e9 is out of range, so there is no fixed value to expect, only the
        // native one.
        return $"{(short)wide} {(byte)wide} {(sbyte)(wide - 69_800)} {(int)real} {(long)half} {(ulong)big} {(long)big} {(int)letter} {letter} {(float)big} {(double)1UL} {(byte)(real * real)} {(short)far} {(byte)-far}";
    }

    public static object Comparisons()
    {
        double nan = double.NaN, other = nan;
        uint large = 3_000_000_000, little = 5;
        // !(nan >= 1) is true although nan < 1 is false, so neither can stand for the other. large
        // has to compare unsigned, or it would count as negative.
        List<bool> results = new() { nan < 1, nan > 1, !(nan >= 1), nan != other, large > little, -1 < 1, 'a' <= 'b', 2.5f >= 2.5f };
        return string.Join(" ", results);
    }

    public static object Checked()
    {
        int most = int.MaxValue;
        try
        {
            return checked(most + 1);
        }
        catch (OverflowException)
        {
            try
            {
                return checked((byte)(most / 2));
            }
            catch (OverflowException)
            {
                return "both";
            }
        }
    }

    public static object Loops()
    {
        long sum = 0;
        for (int i = 0; i < 100; i++)
        {
            if (i % 3 == 0) continue;
            if (i > 80) break;
            sum += i * i;
        }
        int n = 27, steps = 0;
        while (n != 1)
        {
            n = n % 2 == 0 ? n / 2 : 3 * n + 1;
            steps++;
        }
        // 27 needs 111 steps to reach 1; adding 2 at a time then passes 199 and ends at 201.
        do steps += 2; while (steps < 200);
        return $"{sum} {steps}";
    }

    public static object Increments()
    {
        int i = 5;
        // a is 5 + 7 = 12 and b is 7 - 5 = 2, which brings i back to 5.
        int a = i++ + ++i, b = i-- - --i;
        int[] list = [1, 2, 3];
        list[i - 5]++;
        list[1] += list[0]++ * 2;
        return $"{a} {b} {i} {string.Join(',', list)}";
    }
}
