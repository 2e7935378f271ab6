using System.Numerics;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

internal sealed class AddressOfSlot(int to, int place) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Pointer.Set(ref frame.At(To), frame.Slots, place);
        return Next;
    }
}

/// <summary>Reads the number that a pointer leads to.</summary>
internal sealed class LoadNumberAt<T>(int to, int pointer, CodeType type) : Producer(to) where T : unmanaged
{
    public override Instruction? Execute(Frame frame)
    {
        ref Slot from = ref frame.At(pointer);
        if (from.Ref is Slot[] slots) frame.Value<T>(To) = slots[(int)from.Bits].As<T>();
        else if (from.Ref is Array array) frame.Value<T>(To) = Unsafe.As<T[]>(array)[from.Bits];
        else Pointer.Read(from, type, ref frame.At(To));
        return Next;
    }
}

internal sealed class StoreNumberAt<T>(int pointer, int value, CodeType type, InterpreterDomain domain) : Instruction where T : unmanaged
{
    public override Instruction? Execute(Frame frame)
    {
        ref Slot to = ref frame.At(pointer);
        if (to.Ref is Slot[] slots) slots[(int)to.Bits].As<T>() = frame.Value<T>(value);
        else if (to.Ref is Array array) Unsafe.As<T[]>(array)[to.Bits] = frame.Value<T>(value);
        else Pointer.Write(to, type, ref frame.At(value), domain);
        return Next;
    }
}

/// <summary>The same for a short number, which fills its slot as an int.</summary>
internal sealed class LoadShortAt<T>(int to, int pointer, CodeType type) : Producer(to) where T : unmanaged, INumber<T>
{
    public override Instruction? Execute(Frame frame)
    {
        ref Slot from = ref frame.At(pointer);
        if (from.Ref is Slot[] slots) frame.Value<int>(To) = int.CreateTruncating(slots[(int)from.Bits].As<T>());
        else if (from.Ref is Array array) frame.Value<int>(To) = int.CreateTruncating(Unsafe.As<T[]>(array)[from.Bits]);
        else Pointer.Read(from, type, ref frame.At(To));
        return Next;
    }
}

internal sealed class StoreShortAt<T>(int pointer, int value, CodeType type, InterpreterDomain domain) : Instruction where T : unmanaged
{
    public override Instruction? Execute(Frame frame)
    {
        ref Slot to = ref frame.At(pointer);
        if (to.Ref is Slot[] slots) slots[(int)to.Bits].As<int>() = frame.Value<int>(value);
        else if (to.Ref is Array array) Unsafe.As<T[]>(array)[to.Bits] = frame.Value<T>(value);
        else Pointer.Write(to, type, ref frame.At(value), domain);
        return Next;
    }
}

internal sealed class LoadAt(int to, int pointer, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slot from = frame.At(pointer);
        Pointer.Read(from, type, ref frame.At(To));
        return Next;
    }
}

internal sealed class StoreAt(int pointer, int value, CodeType type, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        Pointer.Write(frame.At(pointer), type, ref frame.At(value), domain);
        return Next;
    }
}

/// <summary>Writes the empty value.</summary>
internal sealed class ClearAt(int pointer, CodeType type, InterpreterDomain domain) : Instruction
{
    private readonly Slot[] _empty = new Slot[type.Size];

    public override Instruction? Execute(Frame frame)
    {
        Pointer.Write(frame.At(pointer), type, ref _empty[0], domain);
        return Next;
    }
}
