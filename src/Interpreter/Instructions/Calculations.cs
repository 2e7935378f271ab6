using System.Numerics;

namespace Valley.Interpreter;

internal sealed class Calculate<T, TOperation>(int to, int a, int b) : Producer(to)
    where T : unmanaged
    where TOperation : IOperation<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<T>(To) = TOperation.Of(frame.Value<T>(a), frame.Value<T>(b));
        return Next;
    }
}

/// <summary>The second number is always an int, as wide as the first may be.</summary>
internal sealed class ShiftLeft<T>(int to, int a, int b) : Producer(to) where T : unmanaged, IBinaryInteger<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<T>(To) = frame.Value<T>(a) << frame.Value<int>(b);
        return Next;
    }
}

internal sealed class ShiftRight<T>(int to, int a, int b) : Producer(to) where T : unmanaged, IBinaryInteger<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<T>(To) = frame.Value<T>(a) >> frame.Value<int>(b);
        return Next;
    }
}

internal sealed class Negate<T>(int to, int a) : Producer(to) where T : unmanaged, INumber<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<T>(To) = -frame.Value<T>(a);
        return Next;
    }
}

internal sealed class Invert<T>(int to, int a) : Producer(to) where T : unmanaged, IBinaryInteger<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<T>(To) = ~frame.Value<T>(a);
        return Next;
    }
}

/// <summary>Makes one kind of number of another by way of a third, whose range cuts it.</summary>
internal sealed class Convert<TFrom, TRange, TTo>(int to, int a) : Producer(to)
    where TFrom : unmanaged, INumber<TFrom>
    where TRange : unmanaged, INumber<TRange>
    where TTo : unmanaged, INumber<TTo>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<TTo>(To) = TTo.CreateTruncating(TRange.CreateTruncating(frame.Value<TFrom>(a)));
        return Next;
    }
}

internal sealed class ConvertChecked<TFrom, TRange, TTo>(int to, int a) : Producer(to)
    where TFrom : unmanaged, INumber<TFrom>
    where TRange : unmanaged, INumber<TRange>
    where TTo : unmanaged, INumber<TTo>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<TTo>(To) = TTo.CreateTruncating(TRange.CreateChecked(frame.Value<TFrom>(a)));
        return Next;
    }
}

internal sealed class Compare<T, TComparison>(int to, int a, int b) : Producer(to)
    where T : unmanaged
    where TComparison : IComparison<T>
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<int>(To) = TComparison.Holds(frame.Value<T>(a), frame.Value<T>(b)) ? 1 : 0;
        return Next;
    }
}

internal sealed class CompareObjects(int to, int a, int b, bool same) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.Value<int>(To) = ReferenceEquals(frame.At(a).Ref, frame.At(b).Ref) == same ? 1 : 0;
        return Next;
    }
}
