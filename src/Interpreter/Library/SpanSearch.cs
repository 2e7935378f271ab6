/*
 * Gathers what one search or comparison needs when it is constructed: the searched items, the
 * wanted values and the way to compare them. First, Last and the three tests for whole, start and
 * end take the wanted values as one sequence, while IsWanted takes them as a set of single values.
 * All items are copies, and positions count from the start of the span.
 */
using System.Buffers;

namespace Valley.Interpreter;

/// <summary>
/// What a search in a part of an array is about. The wanted values come one by one or in a part of their own, and last can come who
/// tells whether two of them are the same.
/// </summary>
internal sealed class SpanSearch
{
    private readonly IEqualityComparer<object?> _sameness = EqualityComparer<object?>.Default;

    public SpanSearch(in NativeCall call)
    {
        All = [.. SpanCalls.Get(call).All];
        List<object?> wanted = [];
        for (int i = 1; i < call.Count; i++)
        {
            // The compiled parameter type decides what an argument is: a comparer replaces the
            // default sameness, a span adds all its items, and any other adds itself.
            Type type = call.Method.Parameters[i].Compiled;
            Type? kind = type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : null;
            if (kind == typeof(SearchValues<>)) throw new InterpreterException($"A module cannot search by {type}: name the values themselves.");
            if (kind == typeof(IEqualityComparer<>)) _sameness = Sameness(call.Outside(i), type.GetGenericArguments()[0]);
            else if (type.IsByRefLike) wanted.AddRange(SpanCalls.Get(call, i).All);
            else wanted.Add(call.Outside(i));
        }
        Wanted = [.. wanted];
    }

    public object?[] All { get; }

    public object?[] Wanted { get; }

    public bool IsWanted(object? value) => Wanted.Contains(value, _sameness);

    public int First()
    {
        // An empty sequence is found at 0, and one longer than the searched items never enters the
        // loop.
        for (int i = 0; i + Wanted.Length <= All.Length; i++)
        {
            if (IsAt(i)) return i;
        }
        return -1;
    }

    public int Last()
    {
        // Starts at the last position where the sequence fits, such as 3 for two values in five.
        int at = All.Length - Wanted.Length;
        while (at >= 0 && !IsAt(at)) at--;
        // A sequence that is too long starts below -1, as 2 - 5 = -3, and must still report -1.
        return Math.Max(at, -1);
    }

    public bool IsAll() => All.Length == Wanted.Length && IsAt(0);

    public bool IsAtStart() => All.Length >= Wanted.Length && IsAt(0);

    public bool IsAtEnd() => All.Length >= Wanted.Length && IsAt(All.Length - Wanted.Length);

    /// <summary>
    /// Callers have to make sure that the sequence fits at start, or AsSpan throws.
    /// </summary>
    private bool IsAt(int start) => All.AsSpan(start, Wanted.Length).SequenceEqual(Wanted, _sameness);

    private static IEqualityComparer<object?> Sameness(object? comparer, Type type) => comparer is null
        ? EqualityComparer<object?>.Default
        : (IEqualityComparer<object?>)Activator.CreateInstance(typeof(Typed<>).MakeGenericType(type), comparer)!;

    private sealed class Typed<T>(IEqualityComparer<T> comparer) : EqualityComparer<object?>
    {
        public override bool Equals(object? a, object? b) => comparer.Equals((T)a!, (T)b!);

        public override int GetHashCode(object? value) => comparer.GetHashCode((T)value!);
    }
}
