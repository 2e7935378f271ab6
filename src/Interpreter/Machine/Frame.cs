using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>The slots of one call: arguments, locals, constants, then what lies on the stack.</summary>
internal sealed class Frame(CallStack stack, int depth)
{
    public readonly CallStack Stack = stack;

    /// <summary>How many calls lie below it.</summary>
    public readonly int Depth = depth;

    public Slot[] Slots = new Slot[16];

    /// <summary>How many slots the call uses. All others are empty.</summary>
    public int Used;

    /// <summary>Unchecked: the translation of a method gives out only places that its frame has.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ref Slot At(int place) => ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(Slots), place);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ref T Value<T>(int place) where T : unmanaged => ref Unsafe.As<long, T>(ref At(place).Bits);
}
