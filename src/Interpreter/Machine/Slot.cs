using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>
/// One place for a value of module code. Numbers lie in the bits, everything else is referred to. A pointer is both: what
/// holds the value, and where in it. Structures of the module take a slot for each of their fields.
/// </summary>
public struct Slot
{
    public long Bits;
    public object? Ref;

    [UnscopedRef]
    public ref T As<T>() where T : unmanaged => ref Unsafe.As<long, T>(ref Bits);
}
