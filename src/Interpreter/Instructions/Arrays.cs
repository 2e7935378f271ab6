using System.Numerics;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

internal sealed class NewArray(int to, int length, Type type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        int count = frame.Value<int>(length);
        if (count < 0) throw new OverflowException($"An array cannot have {count} elements.");
        frame.At(To).Ref = Array.CreateInstanceFromArrayType(type, count);
        return Next;
    }
}

internal sealed class LoadLength(int to, int array) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<int>(To) = ((Array)frame.At(array).Ref!).Length;
        return Next;
    }
}

/// <summary>The array holds numbers of the element's width, whatever they are called: also flags, characters and enumerations.</summary>
internal sealed class LoadElement<T, TSlot>(int to, int array, int index) : Producer(to)
    where T : unmanaged, INumber<T>
    where TSlot : unmanaged, INumber<TSlot>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<TSlot>(To) = TSlot.CreateTruncating(Unsafe.As<T[]>(frame.At(array).Ref)![frame.Value<int>(index)]);
        return Next;
    }
}

internal sealed class StoreElement<T>(int array, int index, int value) : Instruction where T : unmanaged
{
    public override Instruction? Execute(Frame frame)
    {
        Unsafe.As<T[]>(frame.At(array).Ref)![frame.Value<int>(index)] = frame.Value<T>(value);
        return Next;
    }
}

internal sealed class LoadObjectElement(int to, int array, int index) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To).Ref = InterpreterDomain.Inside(((object?[])frame.At(array).Ref!)[frame.Value<int>(index)]);
        return Next;
    }
}

internal sealed class StoreObjectElement(int array, int index, int value, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        object?[] elements = (object?[])frame.At(array).Ref!;
        object? one = frame.At(value).Ref;
        if (one is InterpretedObject or InterpretedDelegate && elements is not InterpretedObject[])
            one = domain.Outside(one, elements.GetType().GetElementType()!);
        elements[frame.Value<int>(index)] = one;
        return Next;
    }
}

/// <summary>An element that is a structure or an enumeration.</summary>
internal sealed class LoadValueElement(int to, int array, int index, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        type.TakeOver(((Array)frame.At(array).Ref!).GetValue(frame.Value<int>(index)), ref frame.At(To));
        return Next;
    }
}

internal sealed class StoreValueElement(int array, int index, int value, CodeType type, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        object? given = type is StructType ? type.Box(ref frame.At(value)) : type.HandOver(ref frame.At(value), type.Compiled, domain);
        ((Array)frame.At(array).Ref!).SetValue(given, frame.Value<int>(index));
        return Next;
    }
}

internal sealed class AddressOfElement(int to, int array, int index, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Array elements = (Array)frame.At(array).Ref!;
        int at = frame.Value<int>(index);
        if ((uint)at >= (uint)elements.Length) throw new IndexOutOfRangeException();
        Pointer.ToElement(ref frame.At(To), elements, at, type);
        return Next;
    }
}
