/*
 * Carries out the calls that need the place of a value and not the value itself. A pointer is a
 * slot whose Ref holds what it points into and whose Bits count the slots from there. The
 * exchanges turn it into a reference to the real slot through Place and then use Interlocked on
 * it, while the Unsafe calls pass on or move the pointer and Span wraps it in a window.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>What works on places themselves: exchanges that other threads cannot come between, and the compiler's own small arrays.</summary>
internal static class PlaceCalls
{
    public static void AddTo(Redirections calls)
    {
        calls.Add(typeof(Interlocked), nameof(Interlocked.CompareExchange), CompareExchange);
        calls.Add(typeof(Interlocked), nameof(Interlocked.Exchange), Exchange);
        calls.Add(typeof(Interlocked), nameof(Interlocked.Increment), (in NativeCall call) => Add(call, 1, 1));
        calls.Add(typeof(Interlocked), nameof(Interlocked.Decrement), (in NativeCall call) => Add(call, -1, -1));
        // The number is handed over in both widths, because Add learns only from the result's kind
        // which one applies.
        calls.Add(typeof(Interlocked), nameof(Interlocked.Add), (in NativeCall call) => Add(call, call.SlotOf(1).As<int>(), call.SlotOf(1).Bits));
        calls.Add(typeof(Unsafe), nameof(Unsafe.As), (in NativeCall call) => call.Result = call.SlotOf(0));
        calls.Add(typeof(Unsafe), nameof(Unsafe.AsRef), (in NativeCall call) => call.Result = call.SlotOf(0));
        // Steps count in elements and Bits in slots: from 4, two elements of size 3 lead to 4 + 2
        // * 3 = 10.
        calls.Add(typeof(Unsafe), nameof(Unsafe.Add), (in NativeCall call) =>
            Pointer.Set(ref call.Result, call.SlotOf(0).Ref!, (int)call.SlotOf(0).Bits + call.Get<int>(1) * call.TypeArguments[0].Size));
        calls.Add(typeof(MemoryMarshal), nameof(MemoryMarshal.CreateSpan), Span);
        calls.Add(typeof(MemoryMarshal), nameof(MemoryMarshal.CreateReadOnlySpan), Span);
    }

    /// <summary>
    /// Returns by reference, since an exchange on a copy of the slot would change nothing that
    /// other threads see.
    /// </summary>
    private static ref Slot Place(in NativeCall call)
    {
        ref Slot pointer = ref call.SlotOf(0);
        if (pointer.Ref is Slot[] slots) return ref slots[(int)pointer.Bits];
        throw new InterpreterException("Exchanges work on variables and fields of the module only.");
    }

    private static void CompareExchange(in NativeCall call)
    {
        ref Slot place = ref Place(call);
        // The kind decides which part of the slot is compared and swapped. Objects must go through
        // Ref, where they are compared by identity.
        switch (call.Method.Result!.Kind)
        {
            case Kind.Int: call.Result.As<int>() = Interlocked.CompareExchange(ref place.As<int>(), call.SlotOf(1).As<int>(), call.SlotOf(2).As<int>()); break;
            case Kind.Object: call.Result.Ref = Interlocked.CompareExchange(ref place.Ref, call.SlotOf(1).Ref, call.SlotOf(2).Ref); break;
            default: call.Result.Bits = Interlocked.CompareExchange(ref place.Bits, call.SlotOf(1).Bits, call.SlotOf(2).Bits); break;
        }
    }

    private static void Exchange(in NativeCall call)
    {
        ref Slot place = ref Place(call);
        if (call.Method.Result!.Kind == Kind.Object) call.Result.Ref = Interlocked.Exchange(ref place.Ref, call.SlotOf(1).Ref);
        else call.Result.Bits = Interlocked.Exchange(ref place.Bits, call.SlotOf(1).Bits);
    }

    private static void Add(in NativeCall call, int number, long large)
    {
        // The result is the value after adding: a place with 5 and a number of -1 gives 4.
        ref Slot place = ref Place(call);
        if (call.Method.Result!.Kind == Kind.Int) call.Result.As<int>() = Interlocked.Add(ref place.As<int>(), number);
        else call.Result.Bits = Interlocked.Add(ref place.Bits, large);
    }

    /// <summary>
    /// Copies nothing: writes to the window go to the variables behind the pointer.
    /// </summary>
    private static void Span(in NativeCall call) =>
        call.Result.Ref = new Window(new Variables(call.SlotOf(0), call.TypeArguments[0], call.Domain), 0, call.Get<int>(1));
}
