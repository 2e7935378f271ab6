/*
 * Tests type parameters on classes, interfaces and methods, with both value and reference types as
 * arguments. What typeof, default, is, new and static fields give depends on the actual type, so
 * the instantiations have to be kept apart at run time.
 */
namespace Sample.Cases;

public static class Generics
{
    private interface IStore<T>
    {
        void Put(T item);

        T Take();
    }

    private sealed class Pile<T> : IStore<T>
    {
        private readonly Stack<T> _items = new();
        /// <summary>
        /// Exists once for each T: two puts of int and one of string give 2 and 1. Take does not
        /// lower it.
        /// </summary>
        public static int Count;

        public void Put(T item)
        {
            _items.Push(item);
            Count++;
        }

        public T Take() => _items.Pop();
    }

    private abstract class Manager<TSelf> where TSelf : Manager<TSelf>, new()
    {
        private static TSelf? _inst;

        /// <summary>
        /// Made at the first read and kept for each TSelf, so Music and Light have an instance
        /// each.
        /// </summary>
        public static TSelf Inst => _inst ??= new TSelf();

        public string Name => typeof(TSelf).Name;
    }

    private sealed class Music : Manager<Music>;

    private sealed class Light : Manager<Light>;

    public static object OwnTypes()
    {
        Pile<int> numbers = new();
        IStore<string> words = new Pile<string>();
        numbers.Put(4);
        numbers.Put(5);
        words.Put("w");
        return $"{numbers.Take()} {words.Take()} {Pile<int>.Count} {Pile<string>.Count} {Music.Inst.Name} {Light.Inst.Name} {ReferenceEquals(Music.Inst, Music.Inst)}";
    }

    public static object Methods() =>
        $"{Larger(3, 8)} {Larger("a", "b")} {Larger(2.5, 1.5)} {First(new[] { new Point(1, 2) })} {Make<List<int>>().Count} {Is<string>("x")} {Is<int>("x")} {Default<Point>()} {Default<string>() is null} {Swapped(1, "b")}";

    private static T Larger<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) >= 0 ? a : b;

    private static T First<T>(IEnumerable<T> items)
    {
        // Returning from the loop disposes the enumerator; an empty sequence falls through to the
        // throw.
        foreach (T item in items) return item;
        throw new InvalidOperationException();
    }

    private static T Make<T>() where T : new() => new();

    private static bool Is<T>(object value) => value is T;

    /// <summary>
    /// Without a struct constraint T? is no Nullable, so Point gives its zeroed value and string
    /// gives null.
    /// </summary>
    private static T? Default<T>() => default;

    private static (TB, TA) Swapped<TA, TB>(TA a, TB b) => (b, a);

    private sealed class Node<TKey, TValue>(TKey key, TValue value) where TKey : notnull
    {
        public TKey Key => key;

        public TValue Value { get; set; } = value;

        public Node<TKey, TValue>? Next;
    }

    public static object Linked()
    {
        Node<string, Point>? first = null;
        // Next takes the old first before it is replaced, so the chain runs from k3 down to k0.
        for (int i = 0; i < 4; i++) first = new Node<string, Point>("k" + i, new Point(i, i)) { Next = first };
        string all = "";
        for (Node<string, Point>? node = first; node is not null; node = node.Next) all += node.Key + node.Value;
        return all;
    }
}
