using System.Numerics;

namespace Valley.Interpreter;

/// <summary>What two numbers give. Each operation is a type of its own, so that the loop of a calculation holds only its own code.</summary>
internal interface IOperation<T>
{
    static abstract T Of(T a, T b);
}

internal readonly struct Add<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => a + b;
}

internal readonly struct Subtract<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => a - b;
}

internal readonly struct Multiply<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => a * b;
}

internal readonly struct AddChecked<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => checked(a + b);
}

internal readonly struct SubtractChecked<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => checked(a - b);
}

internal readonly struct MultiplyChecked<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => checked(a * b);
}

internal readonly struct Divide<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => a / b;
}

internal readonly struct Remain<T> : IOperation<T> where T : INumber<T>
{
    public static T Of(T a, T b) => a % b;
}

internal readonly struct And<T> : IOperation<T> where T : IBinaryInteger<T>
{
    public static T Of(T a, T b) => a & b;
}

internal readonly struct Or<T> : IOperation<T> where T : IBinaryInteger<T>
{
    public static T Of(T a, T b) => a | b;
}

internal readonly struct Xor<T> : IOperation<T> where T : IBinaryInteger<T>
{
    public static T Of(T a, T b) => a ^ b;
}
