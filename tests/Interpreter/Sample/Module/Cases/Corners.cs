/*
 * Runs the module's types through generic code, library code and the helpers that the compiler
 * builds for iterators, anonymous types and async methods. In many cases the library calls back
 * into the module, by way of equality, lambdas or tasks. The cases are independent: the nested
 * types keep no static state, and each case builds its objects afresh.
 */
using System.Globalization;
using System.Numerics;

namespace Sample.Cases;

/// <summary>Less common forms, each of which the compiler turns into something of its own.</summary>
public static class Corners
{
    private interface INumbered<TSelf> where TSelf : INumbered<TSelf>
    {
        static abstract int Number { get; }

        /// <summary>
        /// Serves types that leave Name out: First gives "unnamed", Second its own.
        /// </summary>
        static virtual string Name => "unnamed";
    }

    private sealed class First : INumbered<First>
    {
        public static int Number => 1;
    }

    private sealed class Second : INumbered<Second>
    {
        public static int Number => 2;

        public static string Name => "second";
    }

    private abstract class Visitor
    {
        public virtual string Visit<T>(T value) => $"{typeof(T).Name}:{value}";
    }

    private sealed class Loud : Visitor
    {
        /// <summary>
        /// The base call has to keep this call's T: 3 gives Int32:3!.
        /// </summary>
        public override string Visit<T>(T value) => base.Visit(value) + "!";
    }

    private sealed class Cache<TKey, TValue>(Func<TKey, TValue> make) where TKey : notnull
    {
        private readonly Dictionary<TKey, TValue> _known = [];

        public TValue this[TKey key]
        {
            get
            {
                // make runs once for each key; later reads find the stored value.
                if (!_known.TryGetValue(key, out TValue? value)) _known[key] = value = make(key);
                return value;
            }
        }

        public IEnumerable<string> Lines(string mark)
        {
            // The dictionary is read while the caller enumerates, so a key added in between would
            // make the enumeration throw.
            foreach (KeyValuePair<TKey, TValue> pair in _known) yield return Line(pair);

            string Line(KeyValuePair<TKey, TValue> pair) => $"{pair.Key}{mark}{pair.Value}";
        }
    }

    /// <summary>The same when both numbers are; the method for its own kind stands first.</summary>
    private sealed class Cell(int x, int y) : IEquatable<Cell>
    {
        public bool Equals(Cell? other) => other is not null && other.Sum == Sum;

        public override bool Equals(object? other) => Equals(other as Cell);

        public override int GetHashCode() => Sum;

        /// <summary>
        /// Tells pairs apart while y stays between 0 and 99: (1, 2) gives 102 and (2, 1) gives 201.
        /// Equals and GetHashCode both rest on it and so agree.
        /// </summary>
        private int Sum => x * 100 + y;
    }

    /// <summary>Knows only its own kind.</summary>
    private sealed class Coin(int value, string mint) : IEquatable<Coin>
    {
        public string Mint => mint;

        /// <summary>
        /// The mint does not count, so a coin of 2 from "north" equals the one from "west".
        /// </summary>
        public bool Equals(Coin? other) => other is not null && other.Value == Value;

        public override int GetHashCode() => Value;

        private int Value => value;
    }

    public static object OwnSameness()
    {
        Coin[] coins = [new(1, "east"), new(2, "west")];
        // The collections of object compare through Equals(object), while the list and the span of
        // coins use Equals(Coin) and both find index 1.
        return $"{new List<object> { new Cell(1, 2) }.Contains(new Cell(1, 2))} {new HashSet<object> { new Cell(1, 2), new Cell(1, 2), new Cell(2, 1) }.Count}"
            + $"{coins.ToList().IndexOf(new Coin(2, "north"))} {coins.AsSpan().IndexOf(new Coin(2, "north"))} {coins.Cast<object>().Contains("2")}";
    }

    public static object ChosenByType()
    {
        // Mood.Happy also has the value 5, but a boxed enum is no int, so the ints add up to 5 and
        // not 10. Cell and Coin are IEquatable of their own kind only, which OfType has to tell
        // from IEquatable of string.
        object[] things = [new Cell(1, 2), new Coin(3, "east"), "text", 5, Mood.Happy, new Point(1, 2)];
        return $"{things.OfType<Coin>().Single().Mint} {things.OfType<IEquatable<string>>().Count()} {things.OfType<Mood>().Single()} {things.OfType<Point>().Single()} {things.OfType<int>().Sum()}";
    }

    public static object StaticMembersOfInterfaces() => $"{Sum<First>() + Sum<Second>()} {NameOf<First>()} {NameOf<Second>()} {Total(new[] { 1.5, 2 })} {Total(new[] { 3, 4 })}";

    private static int Sum<T>() where T : INumbered<T> => T.Number * 10;

    private static string NameOf<T>() where T : INumbered<T> => T.Name;

    private static T Total<T>(T[] values) where T : INumber<T>
    {
        // Zero and the addition come from the actual number type: the doubles give 3.5, the ints
        // 7.
        T sum = T.Zero;
        foreach (T value in values) sum += value;
        return sum;
    }

    public static object GenericMethodsOfClasses()
    {
        Visitor visitor = new Loud();
        Cache<string, Point> cache = new(key => new Point(key.Length, 0));
        return visitor.Visit(3) + visitor.Visit("x") + visitor.Visit(new Point(1, 1)) + cache["abc"] + cache["ab"] + cache["abc"].X + string.Join(';', cache.Lines("="));
    }

    public static object Anonymous()
    {
        var people = new[] { new { Name = "Ann", Team = 1 }, new { Name = "Bob", Team = 2 }, new { Name = "Cid", Team = 1 } };
        // The letters are AC for team 1 and B for team 2, and the descending order puts team 2
        // first.
        var teams = from person in people
                    let letter = person.Name[0]
                    group letter by person.Team into team
                    join place in new[] { (Team: 1, Place: "north"), (Team: 2, Place: "south") } on team.Key equals place.Team
                    orderby team.Key descending
                    select new { team.Key, Letters = string.Concat(team), place.Place };
        return string.Join(' ', teams) + people.ToLookup(person => person.Team)[1].Count() + people[0].Equals(new { Name = "Ann", Team = 1 });
    }

    public static object Moods()
    {
        List<Mood> moods = new() { Mood.Happy, Mood.Sad };
        return string.Join(',', moods) + string.Concat(moods) + string.Join(", ", moods.Select(mood => mood.ToString().ToLowerInvariant()));
    }

    public static object Leaving()
    {
        string log = "";
        foreach (int number in Numbers())
        {
            if (number == 2) break;
            log += number;
        }
        return log;

        IEnumerable<int> Numbers()
        {
            try
            {
                // The loop has no end of its own. The break at 2 disposes the enumerator, which
                // runs the finally block, so the log ends as 01closed.
                for (int i = 0; ; i++) yield return i;
            }
            finally
            {
                log += "closed";
            }
        }
    }

    public static object Cultures()
    {
        double value = 1234.5;
        string text = string.Create(CultureInfo.InvariantCulture, $"{value:N1} {DateTime.UnixEpoch:d}");
        // Keeps the format and its two arguments apart, so the culture is chosen only at ToString.
        FormattableString later = $"{value} of {text.Length}";
        return text + later.ToString(CultureInfo.InvariantCulture) + later.ArgumentCount + Convert.ToInt32("12", CultureInfo.InvariantCulture);
    }

    public static object Lately()
    {
        Lazy<Cache<int, int>> lazy = new(() => new Cache<int, int>(key => key * 2));
        WeakReference<object> weak = new(lazy);
        using CancellationTokenSource source = new();
        // Cancelled before Wait starts, so the await of Task.Delay throws at once and the second
        // is not spent.
        source.Cancel();
        Task<string> task = Wait(source.Token);
        // The parts are evaluated from left to right: lazy.Value comes first, and so
        // IsValueCreated is true.
        return $"{lazy.Value[4]} {lazy.IsValueCreated} {weak.TryGetTarget(out _)} {task.Result}";

        static async Task<string> Wait(CancellationToken token)
        {
            try
            {
                await Task.Delay(1000, token);
                return "waited";
            }
            catch (OperationCanceledException)
            {
                return "cancelled";
            }
        }
    }

    public static object Threads()
    {
        int sum = 0, turns = 0;
        object gate = new();
        Parallel.For(0, 50, i =>
        {
            int value = Speed.Fibonacci(i % 10);
            // Adding reads and then writes the shared sum, so it needs the lock. Parallel.For
            // returns when the rounds are done, and the total does not depend on their order.
            lock (gate) sum += value;
            Interlocked.Increment(ref turns);
        });
        Task<int>[] tasks = [.. Enumerable.Range(0, 8).Select(i => Task.Run(() => Speed.Virtual(i * 100)))];
        return sum + turns + tasks.Sum(task => task.Result);
    }
}
