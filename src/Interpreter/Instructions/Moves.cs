namespace Valley.Interpreter;

internal sealed class Move(int to, int from) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To) = frame.At(from);
        return Next;
    }
}

/// <summary>A number needs no look at what the slots refer to.</summary>
internal sealed class MoveNumber(int to, int from) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To).Bits = frame.At(from).Bits;
        return Next;
    }
}

internal sealed class MoveMany(int to, int from, int count) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slots.Copy(ref frame.At(from), ref frame.At(To), count);
        return Next;
    }
}

internal sealed class LoadConstant(int to, Slot value) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To) = value;
        return Next;
    }
}

/// <summary>Leaves the result where the caller looks for it, in the first slots.</summary>
internal sealed class Return(int from, int count) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        if (count == 1) frame.At(0) = frame.At(from);
        else if (count > 0) Slots.Copy(ref frame.At(from), ref frame.At(0), count);
        return null;
    }
}
