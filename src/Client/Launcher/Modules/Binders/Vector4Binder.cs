/*
 * Carries a Vector4 to and from four slots in the order X, Y, Z, W. It doesn't override Redirect,
 * so it registers no compiled operations.
 */
using System.Numerics;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Too rare in code for operations of its own.</summary>
public sealed class Vector4Binder : ValueBinder<Vector4>
{
    public override int Size => 4;

    public override void Write(in Vector4 value, Span<Slot> slots) => FloatSlots.Put(slots, value.X, value.Y, value.Z, value.W);

    public override Vector4 Read(ReadOnlySpan<Slot> slots) =>
        new(FloatSlots.At(slots, 0), FloatSlots.At(slots, 1), FloatSlots.At(slots, 2), FloatSlots.At(slots, 3));
}
