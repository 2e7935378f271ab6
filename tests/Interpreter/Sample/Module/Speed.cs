/*
 * Each method stands alone, puts one kind of work into a loop or a recursion whose length its
 * argument sets, and returns a result that depends on the turns it took.
 */
namespace Sample;

/// <summary>Loops to measure the interpreter with.</summary>
public static class Speed
{
    private abstract class Counter
    {
        protected int Count;

        public abstract int Next();
    }

    private sealed class ByTwo : Counter
    {
        public override int Next() => Count += 2;
    }

    /// <summary>
    /// The sum is a long because it outgrows an int: 100,000 turns give 4,999,950,000.
    /// </summary>
    public static long Loop(int count)
    {
        long sum = 0;
        for (int i = 0; i < count; i++) sum += i;
        return sum;
    }

    public static int Fibonacci(int n) => n < 2 ? n : Fibonacci(n - 1) + Fibonacci(n - 2);

    /// <summary>
    /// Ten turns give 73: 7 for each i from 0 to 7, then 8 and 9.
    /// </summary>
    public static int Compiled(int count)
    {
        int sum = 0;
        for (int i = 0; i < count; i++) sum += Math.Max(i, 7);
        return sum;
    }

    public static int Virtual(int count)
    {
        Counter counter = new ByTwo();
        int last = 0;
        for (int i = 0; i < count; i++) last = counter.Next();
        return last;
    }

    public static int Lists(int count)
    {
        List<int> list = new();
        for (int i = 0; i < count; i++) list.Add(i);
        int sum = 0;
        foreach (int number in list) sum += number;
        return sum;
    }

    public static int Structs(int count)
    {
        Cases.Point point = new(0, 1);
        for (int i = 0; i < count; i++) point += new Cases.Point(i, 1);
        return point.Y;
    }

    /// <summary>
    /// The mask sends i to one of 16 places, and place 3 gets i = 3, 19, 35 and so on: 20 turns
    /// give 1.5 + 9.5 = 11.
    /// </summary>
    public static float Floats(int count)
    {
        float[] values = new float[16];
        for (int i = 0; i < count; i++) values[i & 15] += i * 0.5f;
        return values[3];
    }
}
