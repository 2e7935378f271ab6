/*
 * Changes structs through boxes, type parameters, array elements, refs and spans, then prints both
 * sides to show which change hit a copy. Tally and Shared do the same arithmetic as struct and
 * class, so any difference between them comes from copying alone. Boxes sends them through Twice,
 * which takes its argument by value, and sends the Tally through Through, which takes it by
 * reference. The other public methods each work on their own local data.
 */
namespace Sample.Cases;

/// <summary>Structures behind interfaces and type parameters, where it matters what is copied.</summary>
public static class Shapes
{
    private interface ICount
    {
        int Value { get; }

        void Add(int by);
    }

    private struct Tally : ICount
    {
        public int Value { get; private set; }

        public void Add(int by) => Value += by;
    }

    private sealed class Shared : ICount
    {
        public int Value { get; private set; }

        public void Add(int by) => Value += by;
    }

    private struct Pair<T>(T first, T second)
    {
        public T First = first;
        public readonly T Second = second;

        /// <summary>
        /// Returns a new pair made of copies, so later changes to the result leave this one alone.
        /// </summary>
        public readonly Pair<T> Swap() => new(Second, First);

        public override readonly string ToString() => $"<{First}|{Second}>";
    }

    private readonly record struct Size(int Width, float Height);

    /// <summary>
    /// Returns "1 5 3 2 7 7 11 11". Boxing copies tally, so the 5 goes into the box only and the 1
    /// into tally only.
    /// </summary>
    public static object Boxes()
    {
        Tally tally = new();
        ICount boxed = tally;
        boxed.Add(5);
        tally.Add(1);
        Twice(tally);
        Twice(new Shared());
        return $"{tally.Value} {boxed.Value} {Twice(tally)} {Twice(new Shared())} {Twice(boxed)} {boxed.Value} {Through(ref tally)} {tally.Value}";
    }

    /// <summary>
    /// A struct argument is copied, so the caller's Tally keeps its value. With T as ICount only
    /// the reference is copied, so the box itself goes from 5 to 7.
    /// </summary>
    private static int Twice<T>(T count) where T : ICount
    {
        count.Add(1);
        count.Add(1);
        return count.Value;
    }

    /// <summary>
    /// Works on the caller's variable, so in Boxes tally itself rises from 1 to 11.
    /// </summary>
    private static int Through<T>(ref T count) where T : ICount
    {
        count.Add(10);
        return count.Value;
    }

    public static object Generic()
    {
        Pair<int> numbers = new(1, 2);
        Pair<Point> points = new(new Point(1, 1), new Point(2, 2));
        points.First.X = 9;
        Pair<Point>[] list = [points, points.Swap()];
        // Changes the array element in place: list[1] becomes <(3,3)|(9,1)>, while points stays
        // <(9,1)|(2,2)>.
        list[1].First.Move(1);
        return $"{numbers.Swap()} {points} {list[0]} {list[1]} {new Pair<Pair<int>>(numbers, default)}";
    }

    public static object Records()
    {
        Size size = new(2, 3.5f);
        Size other = size with { Width = 4 };
        // Record structs compare and hash by their values, so a newly built Size with the same
        // numbers finds this entry.
        Dictionary<Size, string> sizes = new() { [size] = "first" };
        return $"{size} {other} {size == new Size(2, 3.5f)} {size != other} {sizes[new Size(2, 3.5f)]}";
    }

    public static object Lists()
    {
        List<Point?> maybe = [new Point(1, 2), null];
        List<Mood?> moods = [Mood.Happy, null];
        Point[][] steps = [[new(1, 1)], [new(2, 2), new(3, 3)]];
        // Must come before the queue is filled, since the queue copies the elements; the first one
        // out is then (7,2).
        steps[1][0].X = 7;
        Queue<Point> queue = new(steps[1]);
        return $"{maybe[0]?.X} {maybe[1].HasValue} {maybe.Count(point => point is null)} {moods[0]} {moods[1] ?? Mood.Sad} {queue.Dequeue()} {queue.Peek().Sum} {steps.Sum(step => step.Length)}";
    }

    public static object Apart()
    {
        Point[] first = [new(1, 1), new(2, 2)];
        // Clone, the spread and ToArray each copy the elements, so the four collections change
        // independently from here on.
        Point[] clone = (Point[])first.Clone();
        List<Point> list = [.. first];
        Point[] again = list.ToArray();
        // An alias of the first element, so writes through held and through first[0] meet in one
        // place: X 10, Y 11, then Move gives (11,12).
        ref Point held = ref first[0];
        held.X = 10;
        first[0].Y = first[0].X + 1;
        held.Move(1);
        string before = held.ToString();
        again[1].X = 20;
        // Copies one element only: clone becomes (11,12) (2,2), and the later X = 30 no longer
        // reaches it.
        Array.Copy(first, clone, 1);
        first[0].X = 30;
        return $"{string.Join(' ', first)} {string.Join(' ', clone)} {string.Join(' ', list)} {string.Join(' ', again)} {before}";
    }

    public static object Slices()
    {
        ReadOnlySpan<char> text = "hello world".AsSpan(6);
        Span<int> numbers = new int[] { 5, 4, 3, 2 };
        numbers[0] = 9;
        // Drops the 9 just written and leaves 4, 3, 2; sorted, these digits make sum 234.
        numbers = numbers[1..];
        numbers.Sort();
        int sum = 0;
        foreach (int number in numbers) sum = sum * 10 + number;
        Span<int> few = stackalloc int[3];
        few[1] = 4;
        return $"{text.ToString()} {text.Length} {text[0]} {sum} {few[1] + few[0]} {text.IndexOf('r')} {text.StartsWith("wor")}";
    }
}
