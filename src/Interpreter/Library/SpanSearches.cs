/*
 * Carries out the searches, comparisons, trims, reversals and sorts of MemoryExtensions for module
 * code. Most build a SpanSearch from the call and ask it one question, while a search for a single
 * value goes straight to the library. Overloads with a StringComparison turn both spans into
 * strings. Reverse and Sort go through Change, which works on a copy and writes it back.
 */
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
        calls.Add(type, "LastIndexOf", (in NativeCall call) => call.Return(new SpanSearch(call).Last()));
        calls.Add(type, "SequenceEqual", (in NativeCall call) => call.Return(new SpanSearch(call).IsAll()));
        calls.Add(type, "StartsWith", (in NativeCall call) => call.Return(new SpanSearch(call).IsAtStart()));
        calls.Add(type, "EndsWith", (in NativeCall call) => call.Return(new SpanSearch(call).IsAtEnd()));
        calls.Add(type, "Trim", (in NativeCall call) => Trim(call, atStart: true, atEnd: true));
        calls.Add(type, "TrimStart", (in NativeCall call) => Trim(call, atStart: true, atEnd: false));
        calls.Add(type, "TrimEnd", (in NativeCall call) => Trim(call, atStart: false, atEnd: true));
        calls.Add(type, "Reverse", (in NativeCall call) => Change(SpanCalls.Get(call), Array.Reverse));
        calls.Add(type, "Sort", Sort);
        AddTexts(calls);
    }

    /// <summary>Only texts are compared in the ways of a language, and they know how themselves.</summary>
    private static void AddTexts(Redirections calls)
    {
        Add("Contains", (in NativeCall call) => call.Return(Text(call, 0).Contains(Text(call, 1), call.Get<StringComparison>(2))));
        Add("IndexOf", (in NativeCall call) => call.Return(Text(call, 0).IndexOf(Text(call, 1), call.Get<StringComparison>(2))));
        Add("LastIndexOf", (in NativeCall call) => call.Return(Text(call, 0).LastIndexOf(Text(call, 1), call.Get<StringComparison>(2))));
        Add("Equals", (in NativeCall call) => call.Return(Text(call, 0).Equals(Text(call, 1), call.Get<StringComparison>(2))));
        Add("StartsWith", (in NativeCall call) => call.Return(Text(call, 0).StartsWith(Text(call, 1), call.Get<StringComparison>(2))));
        Add("EndsWith", (in NativeCall call) => call.Return(Text(call, 0).EndsWith(Text(call, 1), call.Get<StringComparison>(2))));

        // Names the exact signature, so that these handlers are registered for the overload with a
        // comparison alone and not for others of the same name.
        void Add(string name, Redirection native) =>
            calls.Add(typeof(MemoryExtensions).GetMethod(name, [typeof(ReadOnlySpan<char>), typeof(ReadOnlySpan<char>), typeof(StringComparison)])!, native);
    }

    private static string Text(in NativeCall call, int argument) => SpanCalls.Get(call, argument).ToString();

    /// <summary>A single value in an array is what modules look for most, and the library is quicker at it.</summary>
    private static int IndexOf(in NativeCall call)
    {
        // More than two arguments, or a span as the second, need the general search; what remains
        // is one value with default sameness.
        if (call.Count > 2 || call.Method.Parameters[1] is StackOnlyType) return new SpanSearch(call).First();
        Window window = SpanCalls.Get(call);
        // The library answers with a position in the whole array: a hit at 5 in a window that
        // starts at 3 is 2 for the module. A miss stays -1.
        return Array.IndexOf(window.Items, call.Outside(1), window.Start, window.Length) is >= 0 and var at ? at - window.Start : -1;
    }

    private static int IndexOfAny(in NativeCall call)
    {
        SpanSearch search = new(call);
        // Gives the first item that equals any one of the wanted values, or -1, also when none are
        // wanted.
        return Array.FindIndex(search.All, search.IsWanted);
    }

    /// <summary>Cuts off white space when nothing else is named.</summary>
    private static void Trim(in NativeCall call, bool atStart, bool atEnd)
    {
        SpanSearch search = new(call);
        // Overloads without type arguments are those for letters; there an empty set of wanted
        // values means white space. A generic call with an empty set cuts nothing.
        bool isSpace = call.TypeArguments.Length == 0 && search.Wanted.Length == 0;
        Predicate<object?> isCut = isSpace ? static one => char.IsWhiteSpace((char)one!) : search.IsWanted;
        // The kept part runs from start up to but not including end: two spaces, "ab" and a space
        // give 2 and 4. If everything is cut the two meet and the result is empty.
        int start = 0, end = search.All.Length;
        while (atStart && start < end && isCut(search.All[start])) start++;
        while (atEnd && end > start && isCut(search.All[end - 1])) end--;
        // Slices the window of the call and not the copy searched, so that the result still leads
        // to the same items.
        call.Result.Ref = SpanCalls.Get(call).Slice(start, end - start);
    }

    private static void Change(Window window, Action<Array> change)
    {
        // The change acts on a whole array, so it may only see the window's own items. Writing
        // back is the same for arrays and variables.
        Array items = window.ToArray();
        change(items);
        window.Take(items, items.Length);
    }

    private static void Sort(in NativeCall call)
    {
        Window window = SpanCalls.Get(call);
        object? order = call.Count > 1 ? call.Object(1) : null;
        // Lambdas cannot capture an in parameter, so the domain is taken out of the call first.
        InterpreterDomain domain = call.Domain;
        // A comparison from the module has to run in the interpreter, a compiled one is invoked
        // dynamically, and anything else must be a non-generic IComparer or the cast throws. A
        // missing or null order means the default one.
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
