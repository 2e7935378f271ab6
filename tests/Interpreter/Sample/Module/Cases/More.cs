/*
 * Exercises rarer language and library features through small private types, each public method
 * packing its observations into one string. Members works with an interface event, a default
 * interface member and struct operators, while Resizing, Nested and Bytes work on local arrays,
 * dictionaries and spans. AsyncSequence blocks on Collect, which consumes the async iterator
 * Slowly and then disposes a Closing.
 */
using System.Buffers.Binary;

namespace Sample.Cases;

public static class More
{
    private interface ISource
    {
        event Action<int>? Changed;

        int Count { get; }

        int Twice => Count * 2;
    }

    private sealed class Source : ISource
    {
        private Action<int>? _changed;

        /// <summary>
        /// Implemented explicitly, so it can only be reached through ISource; that is why Members
        /// subscribes on face but calls Grow on source.
        /// </summary>
        event Action<int>? ISource.Changed
        {
            add => _changed += value;
            remove => _changed -= value;
        }

        public int Count { get; private set; }

        /// <summary>
        /// The argument is evaluated only when there is a subscriber. In Members the first Grow
        /// logs 1; the second, after unsubscribing, leaves Count at 1, so Twice gives 2.
        /// </summary>
        public void Grow() => _changed?.Invoke(++Count);
    }

    private struct Money(int cents)
    {
        public int Cents = cents;

        public static Money operator ++(Money money) => new(money.Cents + 100);

        public static bool operator >(Money a, Money b) => a.Cents > b.Cents;

        public static bool operator <(Money a, Money b) => a.Cents < b.Cents;

        /// <summary>
        /// Whole units become cents: 3 gives 300, ++ makes it 400, and the 2 in the comparisons is
        /// converted to 200 first.
        /// </summary>
        public static implicit operator Money(int whole) => new(whole * 100);
    }

    public static object Members()
    {
        Source source = new();
        ISource face = source;
        string log = "";
        Action<int> note = count => log += count;
        face.Changed += note;
        source.Grow();
        face.Changed -= note;
        source.Grow();
        Money money = 3;
        money++;
        return $"{log} {face.Twice} {money.Cents} {money > 2} {money < 2}";
    }

    public static object Resizing()
    {
        Point[] points = [new(1, 2)];
        // Resize allocates a new array and stores it through the ref. Added struct elements are
        // zeroed and can be written at once, as with points[2].X, while the added element of
        // sources is null.
        Array.Resize(ref points, 3);
        points[2].X = 5;
        Source[] sources = [new()];
        Array.Resize(ref sources, 2);
        Array.Fill(points, new Point(7, 7), 0, 1);
        Point total = default;
        // Adds (7,7), (1,1), (5,0), (2,2) and (3,3), giving (18,13).
        foreach (Point point in (ReadOnlySpan<Point>)[points[0], new(1, 1), points[2], new(2, 2), new(3, 3)]) total += point;
        IReadOnlyList<string> words = ["a", "b"];
        Point one = new(5, 5);
        // The span refers to the variable itself, so one becomes (6,5).
        new Span<Point>(ref one)[0].X = 6;
        return $"{string.Join(',', words)} {one} {total} {points.Length} {points[0]} {points[1]} {points[2]} {sources[1] is null} {Array.Find(points, point => point.X == 5)} {Array.ConvertAll(points, point => point.X)[0]}";
    }

    /// <summary>
    /// The flattened rows are (a, 1, 1), (a, 2, 2) and (b, 3, 0), so the highest price picks (b, 3,
    /// 0), whose tag list is empty.
    /// </summary>
    public static object Nested()
    {
        Dictionary<string, List<(int Price, string[] Tags)>> shop = new()
        {
            ["a"] = [(1, ["x"]), (2, ["y", "z"])],
            ["b"] = new() { (3, []) },
        };
        (string Key, int Price, int Length) best = shop.SelectMany(pair => pair.Value.Select(item => (pair.Key, item.Price, item.Tags.Length))).MaxBy(item => item.Price);
        return $"{best} {shop["a"][1].Tags[^1]} {shop.Sum(pair => pair.Value.Count)} {string.Join(',', shop.Keys.Reverse())}";
    }

    public static object Bytes()
    {
        byte[] buffer = new byte[6];
        // Fills four bytes from index 1, high byte first, so buffer ends as 0,1,2,3,4,0.
        BinaryPrimitives.WriteInt32BigEndian(buffer.AsSpan(1), 0x01020304);
        using MemoryStream stream = new([9, 8, 7]);
        byte[] read = new byte[3];
        stream.ReadExactly(read);
        ReadOnlySpan<byte> mark = [137, 80, 78];
        // ReadInt16LittleEndian uses just the first two bytes, 9 and 8: 8 * 256 + 9 = 2057.
        return $"{"abc"u8.ToArray()[2]} {mark[0] + "abc"u8.Length} {string.Join(',', buffer)} {read[0]} {BinaryPrimitives.ReadInt16LittleEndian(read)} {" xx".AsSpan().TrimStart().ToString()}";
    }

    public static object AsyncSequence() => Collect().Result;

    private static async Task<string> Collect()
    {
        string all = "";
        await foreach (int number in Slowly()) all += number;
        // Disposed when the method is left, after the returned string "012c" has been built.
        await using Closing closing = new();
        return all + closing.Name;
    }

    private static async IAsyncEnumerable<int> Slowly()
    {
        for (int i = 0; i < 3; i++)
        {
            // Suspends before each value, so the consumer's await foreach has to resume through a
            // continuation.
            await Task.Yield();
            yield return i;
        }
    }

    private sealed class Closing : IAsyncDisposable
    {
        public string Name => "c";

        public ValueTask DisposeAsync() => ValueTask.CompletedTask;
    }
}
