/*
 * Lets the interpreter hold a Vector3 as three slots, one float each, and answers the addition of
 * two vectors with a counted delegate instead of the operator it looks up by name.
 */
using System.Numerics;
using Valley.Interpreter;

namespace Valley.Tests.Interpreter;

internal sealed class VectorBinder : ValueBinder<Vector3>
{
    /// <summary>
    /// Static, so it counts on over all domains and is not reset between them.
    /// </summary>
    public static int Additions { get; private set; }

    public override int Size => 3;

    /// <summary>
    /// Read takes the slots in this same order, and the two have to change together.
    /// </summary>
    public override void Write(in Vector3 value, Span<Slot> slots)
    {
        slots[0].As<float>() = value.X;
        slots[1].As<float>() = value.Y;
        slots[2].As<float>() = value.Z;
    }

    public override Vector3 Read(ReadOnlySpan<Slot> slots) => new(slots[0].As<float>(), slots[1].As<float>(), slots[2].As<float>());

    public override void Redirect(InterpreterDomain domain) => domain.Redirect(typeof(Vector3).GetMethod("op_Addition")!, (in NativeCall call) =>
    {
        Additions++;
        call.Return(call.Get<Vector3>(0) + call.Get<Vector3>(1));
    });
}
