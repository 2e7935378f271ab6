using System.Collections;

namespace Valley.Interpreter;

/// <summary>Searching and comparing in parts of arrays, which the compiler also chooses for whole arrays.</summary>
internal static class SpanSearches
{
    public static void AddTo(Redirections calls)
    {
        Type type = typeof(MemoryExtensions);
        calls.Add(type, "Contains", (in NativeCall call) => call.Return(IndexOf(call) >= 0));
        calls.Add(type, "IndexOf", (in NativeCall call) => call.Return(IndexOf(call)));
        calls.Add(type, "IndexOfAny", (in NativeCall call) => call.Return(IndexOfAny(call)));
        calls.Add(type, "ContainsAny", (in NativeCall call) => call.Return(IndexOfAny(call) >= 0));
        calls.Add(type, "LastIndexOf", (in NativeCall call) => call.Return(LastIndexOf(SpanCalls.Get(call), call.Outside(1))));
        calls.Add(type, "SequenceEqual", (in NativeCall call) => call.Return(SpanCalls.Get(call).All.SequenceEqual(SpanCalls.Get(call, 1).All)));
        calls.Add(type, "Equals", (in NativeCall call) =>
            call.Return(SpanCalls.Get(call).ToString().Equals(SpanCalls.Get(call, 1).ToString(), call.Get<StringComparison>(2))));
        calls.Add(type, "StartsWith", (in NativeCall call) => call.Return(IsAt(SpanCalls.Get(call), SpanCalls.Get(call, 1), false)));
        calls.Add(type, "EndsWith", (in NativeCall call) => call.Return(IsAt(SpanCalls.Get(call), SpanCalls.Get(call, 1), true)));
        calls.Add(type, "Trim", (in NativeCall call) => call.Result.Ref = Window.Of(SpanCalls.Get(call).ToString().Trim(Letters(call))));
        calls.Add(type, "TrimStart", (in NativeCall call) => call.Result.Ref = Window.Of(SpanCalls.Get(call).ToString().TrimStart(Letters(call))));
        calls.Add(type, "TrimEnd", (in NativeCall call) => call.Result.Ref = Window.Of(SpanCalls.Get(call).ToString().TrimEnd(Letters(call))));
        calls.Add(type, "Reverse", (in NativeCall call) => Change(SpanCalls.Get(call), Array.Reverse));
        calls.Add(type, "Sort", Sort);
    }

    /// <summary>What is to be cut off; white space when nothing is said.</summary>
    private static char[] Letters(in NativeCall call) => call.Count == 1 ? [] : call.Object(1) is char one ? [one] : (char[])SpanCalls.Get(call, 1).ToArray();

    private static int IndexOf(in NativeCall call)
    {
        Window window = SpanCalls.Get(call);
        object? wanted = call.Outside(1);
        if (wanted is not Window part) return Array.IndexOf(window.Items, wanted, window.Start, window.Length) is >= 0 and var at ? at - window.Start : -1;
        for (int i = 0; i + part.Length <= window.Length; i++)
        {
            if (window.Slice(i, part.Length).All.SequenceEqual(part.All)) return i;
        }
        return -1;
    }

    /// <summary>The values come one by one or in a span.</summary>
    private static int IndexOfAny(in NativeCall call)
    {
        List<object?> wanted = new();
        for (int i = 1; i < call.Count; i++) wanted.AddRange(call.Outside(i) is Window several ? several.All : [call.Outside(i)]);
        return Array.FindIndex([.. SpanCalls.Get(call).All], wanted.Contains);
    }

    private static int LastIndexOf(Window window, object? value) => Array.FindLastIndex([.. window.All], one => Equals(one, value));

    private static bool IsAt(Window whole, Window part, bool atEnd) =>
        part.Length <= whole.Length && whole.Slice(atEnd ? whole.Length - part.Length : 0, part.Length).All.SequenceEqual(part.All);

    private static void Change(Window window, Action<Array> change)
    {
        Array items = window.ToArray();
        change(items);
        window.Take(items, items.Length);
    }

    private static void Sort(in NativeCall call)
    {
        Window window = SpanCalls.Get(call);
        object? order = call.Count > 1 ? call.Object(1) : null;
        InterpreterDomain domain = call.Domain;
        IComparer comparer = order switch
        {
            null => Comparer.Default,
            InterpretedDelegate own => Comparer<object>.Create((a, b) => (int)domain.Call(own, typeof(int), [a, b])!),
            Delegate compiled => Comparer<object>.Create((a, b) => (int)compiled.DynamicInvoke(a, b)!),
            _ => (IComparer)order,
        };
        Change(window, items => Array.Sort(items, comparer));
    }
}
