/*
 * Moves floats to and from interpreter slots by their bits, without converting the number: 1f is
 * kept as 0x3F800000.
 */
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Each part of a vector has a slot.</summary>
internal static class FloatSlots
{
    public static void Put(Span<Slot> slots, params ReadOnlySpan<float> parts)
    {
        // The slots must be at least as many as the parts.
        for (int i = 0; i < parts.Length; i++) slots[i].Bits = BitConverter.SingleToUInt32Bits(parts[i]);
    }

    public static float At(ReadOnlySpan<Slot> slots, int part) => BitConverter.UInt32BitsToSingle((uint)slots[part].Bits);
}
