namespace Valley.Interpreter;

/// <summary>Runs the static constructor of a type the first time that it is passed.</summary>
internal sealed class EnsureReady(InterpretedType type) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        type.Ready();
        return Next;
    }
}

internal sealed class LoadStatic(int to, InterpretedType type, int offset, int count) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        if (count == 1) frame.At(To) = type.Statics[offset];
        else Slots.Copy(ref type.Statics[offset], ref frame.At(To), count);
        return Next;
    }
}

internal sealed class StoreStatic(InterpretedType type, int value, int offset, int count) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        Slots.Copy(ref frame.At(value), ref type.Statics[offset], count);
        return Next;
    }
}

internal sealed class AddressOfStatic(int to, InterpretedType type, int offset) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Pointer.Set(ref frame.At(To), type.Statics, offset);
        return Next;
    }
}
