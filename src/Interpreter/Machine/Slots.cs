using System.Runtime.InteropServices;

namespace Valley.Interpreter;

internal static class Slots
{
    public static void Copy(ref Slot from, ref Slot to, int count) =>
        MemoryMarshal.CreateSpan(ref from, count).CopyTo(MemoryMarshal.CreateSpan(ref to, count));

    public static void Clear(ref Slot first, int count) => MemoryMarshal.CreateSpan(ref first, count).Clear();
}
