/*
 * Describes a structure of the module as a value that fills own.Size slots wherever it lies. Box
 * copies these slots into a new InterpretedObject and Unbox copies them back, so later writes to
 * the slots of one don't reach the other.
 */
namespace Valley.Interpreter;

/// <summary>A structure of the module: its fields lie in slots. In a box, and for compiled code, it is an object.</summary>
internal sealed class StructType(string name, InterpretedType own) : CodeType(name, typeof(InterpretedObject))
{
    public override Kind Kind => Kind.Struct;

    public override int Size => own.Size;

    public override InterpretedType Own => own;

    public override object Box(ref Slot from)
    {
        InterpretedObject box = new(own);
        Slots.Copy(ref from, ref box.First, own.Size);
        return box;
    }

    public override object HandOver(ref Slot from, Type expected, InterpreterDomain domain)
    {
        InterpretedObject box = (InterpretedObject)Box(ref from);
        // Only the copy made for compiled code gets this mark; Box alone doesn't set it.
        box.IsShared = true;
        return box;
    }

    public override void Unbox(object? value, ref Slot to)
    {
        // Null clears all the slots instead of throwing.
        if (value is null) Slots.Clear(ref to, own.Size);
        else if (value is InterpretedObject box && box.Type == own) Slots.Copy(ref box.First, ref to, own.Size);
        else throw new InvalidCastException($"A value of type {value} is no {own.FullName}.");
    }

    public override bool IsInstance(object value) => value is InterpretedObject box && box.Type == own;
}
