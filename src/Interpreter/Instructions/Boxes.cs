namespace Valley.Interpreter;

internal sealed class Box(int to, int from, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To).Ref = type.Box(ref frame.At(from));
        return Next;
    }
}

/// <summary>Boxes what a pointer leads to.</summary>
internal sealed class BoxAt(int to, int pointer, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To).Ref = Pointer.Load(frame.At(pointer), type);
        return Next;
    }
}

internal sealed class Unbox(int to, int from, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? value = frame.At(from).Ref;
        if (value is null && type is not NullableType) throw new NullReferenceException();
        type.Unbox(value, ref frame.At(To));
        return Next;
    }
}

/// <summary>The place within a box. Only of a structure of the module is it the box itself; all others are only read.</summary>
internal sealed class UnboxPointer(int to, int from, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object value = frame.At(from).Ref ?? throw new NullReferenceException();
        if (value is InterpretedObject box) Pointer.Set(ref frame.At(To), box.Fields, 0);
        else
        {
            Slot[] slots = new Slot[type.Size];
            type.Unbox(value, ref slots[0]);
            Pointer.Set(ref frame.At(To), slots, 0);
        }
        return Next;
    }
}

internal sealed class Cast(int to, int from, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? value = frame.At(from).Ref;
        if (value is not null && !type.IsInstance(value)) throw new InvalidCastException($"{TypeCalls.TypeOf(value)} is no {type}.");
        frame.At(To).Ref = value;
        return Next;
    }
}

internal sealed class IsInstance(int to, int from, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? value = frame.At(from).Ref;
        frame.At(To).Ref = value is not null && type.IsInstance(value) ? value : null;
        return Next;
    }
}
