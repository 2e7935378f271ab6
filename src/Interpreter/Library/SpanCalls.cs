/*
 * Carries out span members for module code, with a Window on the heap in place of each span. Get
 * turns an argument, be it a window, a text or an array, into a window, and most handlers then ask
 * that window for the answer. Constructors and AsSpan share Slice to read an optional start and
 * length. Windows over arrays and variables write through to them, so Clear, Fill and CopyTo end
 * in Take.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>Parts of arrays and texts.</summary>
internal static class SpanCalls
{
    public static void AddTo(Redirections calls)
    {
        foreach (Type type in new[] { typeof(Span<>), typeof(ReadOnlySpan<>) })
        {
            calls.Add(type, ".ctor", Make);
            // A conversion between the two span types passes the same window on; an array is
            // wrapped, and null becomes an empty window.
            calls.Add(type, "op_Implicit", (in NativeCall call) => call.Result.Ref = call.Object(0) as Window ?? Window.Of((Array?)call.Object(0)));
            calls.Add(type, "get_Length", (in NativeCall call) => call.Return(Get(call).Length));
            calls.Add(type, "get_IsEmpty", (in NativeCall call) => call.Return(Get(call).Length == 0));
            calls.Add(type, "get_Item", Item);
            calls.Add(type, "Slice", (in NativeCall call) => call.Result.Ref = Slice(Get(call), call, 1));
            calls.Add(type, "ToArray", (in NativeCall call) => call.Result.Ref = Get(call).ToArray());
            calls.Add(type, "ToString", (in NativeCall call) => call.Result.Ref = Get(call).ToString());
            // The source is copied before anything is written, so the two parts may overlap. Take
            // throws if the destination is shorter.
            calls.Add(type, "CopyTo", (in NativeCall call) => Get(call, 1).Take(Get(call).ToArray(), Get(call).Length));
        }
        // A new array holds only default values, and writing it over the window clears it.
        calls.Add(typeof(Span<>), "Clear", (in NativeCall call) =>
            Get(call).Take(Array.CreateInstance(call.Method.OwnerArguments[0].Compiled, Get(call).Length), Get(call).Length));
        calls.Add(typeof(Span<>), "Fill", Fill);
        calls.Add(typeof(string), "op_Implicit", (in NativeCall call) => call.Result.Ref = Window.Of((string?)call.Object(0)));
        calls.Add(typeof(MemoryExtensions), "AsSpan", AsSpan);
        calls.Add(typeof(CollectionsMarshal), "SetCount", (in NativeCall call) => CollectionsOf(call.Object(0)!).SetCount(call.Object(0)!, call.Get<int>(1)));
        calls.Add(typeof(CollectionsMarshal), "AsSpan", (in NativeCall call) => call.Result.Ref = CollectionsOf(call.Object(0)!).ItemsOf(call.Object(0)!));
        calls.Add(typeof(RuntimeHelpers), "CreateSpan", (in NativeCall call) =>
            call.Result.Ref = Window.Of(ConstantData.Array(call.Object(0)!, call.TypeArguments[0].Compiled)));
        calls.Add(typeof(RuntimeHelpers), "InitializeArray", (in NativeCall call) => ConstantData.Fill((Array)call.Object(0)!, call.Object(1)!));
    }

    /// <summary>
    /// An array is shared with its window, but a text is first copied into letters. Null falls to
    /// the last case and gives an empty window.
    /// </summary>
    public static Window Get(in NativeCall call, int argument = 0) => call.Object(argument) switch
    {
        Window window => window,
        string text => Window.Of(text),
        var array => Window.Of((Array?)array),
    };

    private static Window Slice(Window whole, in NativeCall call, int first)
    {
        if (call.Count <= first) return whole;
        // Offsets from the end are resolved against the window: of 10 items, 2..^3 starts at 2 and
        // has 7 - 2 = 5.
        if (call.Object(first) is Range range) return whole.Slice(range.Start.GetOffset(whole.Length), range.GetOffsetAndLength(whole.Length).Length);
        if (call.Object(first) is Index index) return whole.Slice(index.GetOffset(whole.Length), whole.Length - index.GetOffset(whole.Length));
        int start = call.Get<int>(first);
        // Without a length the part runs to the end. A start beyond the end makes that length
        // negative, which the window's own check refuses.
        return whole.Slice(start, call.Count > first + 1 ? call.Get<int>(first + 1) : whole.Length - start);
    }

    private static void AsSpan(in NativeCall call) => call.Result.Ref = Slice(Get(call), call, 1);

    /// <summary>
    /// From an array, from a part of it, from a single value, from the bytes of a constant, or from the stack, for which we take a new
    /// array. On the place of a variable that comes first.
    /// </summary>
    private static void Make(in NativeCall call)
    {
        // This is 1 when the place of a variable comes before the declared parameters, and 0 when
        // a new value is made. Every argument below is counted from it.
        int first = call.Count - call.Method.Parameters.Length;
        Window made;
        if (call.Method.Method.GetParameters()[0].ParameterType.IsPointer) made = FromPointer(call, first);
        else if (call.Method.Parameters[0] is PointerType { Element: { } element })
            made = new Window(new Variables(call.SlotOf(first), element, call.Domain), 0, 1);
        else made = Slice(Get(call, first), call, first + 1);
        if (first == 1) call.Hold(0, made);
        else call.Result.Ref = made;
    }

    private static Window FromPointer(in NativeCall call, int first)
    {
        Type element = call.Method.OwnerArguments[0].Compiled;
        int count = call.Get<int>(first + 1);
        // A pointer without a reference has no constant behind it, so it gets a fresh array of
        // default values.
        if (call.SlotOf(first).Ref is not { } constant) return Window.Of(Array.CreateInstance(element, count));
        // The constant may hold more elements than asked for; with fewer, Slice throws.
        return Window.Of(ConstantData.Array(constant, element)).Slice(0, count);
    }

    private static void Fill(in NativeCall call)
    {
        // The copy serves for its element type and length, as each item is replaced. Take must
        // write it back, because the window never sees changes to a copy.
        Array items = Get(call).ToArray();
        for (int i = 0; i < items.Length; i++) items.SetValue(call.Outside(1), i);
        Get(call).Take(items, items.Length);
    }

    /// <summary>
    /// Gives a pointer to the element and not its value, so that module code can also assign
    /// through it.
    /// </summary>
    private static void Item(in NativeCall call) => Get(call).PointTo(call.Get<int>(1), ref call.Result, ((PointerType)call.Method.Result!).Element);

    private static ListParts CollectionsOf(object list) => ListParts.Of(list.GetType());
}
