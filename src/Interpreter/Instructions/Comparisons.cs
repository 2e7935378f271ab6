using System.Numerics;

namespace Valley.Interpreter;

internal interface IComparison<T>
{
    static abstract bool Holds(T a, T b);
}

internal readonly struct Equal<T> : IComparison<T> where T : INumber<T>
{
    public static bool Holds(T a, T b) => a == b;
}

internal readonly struct Less<T> : IComparison<T> where T : INumber<T>
{
    public static bool Holds(T a, T b) => a < b;
}

internal readonly struct LessOrEqual<T> : IComparison<T> where T : INumber<T>
{
    public static bool Holds(T a, T b) => a <= b;
}

internal readonly struct More<T> : IComparison<T> where T : INumber<T>
{
    public static bool Holds(T a, T b) => a > b;
}

internal readonly struct MoreOrEqual<T> : IComparison<T> where T : INumber<T>
{
    public static bool Holds(T a, T b) => a >= b;
}

/// <summary>Not the same as the opposite comparison when one side is not a number.</summary>
internal readonly struct Not<T, TComparison> : IComparison<T> where TComparison : IComparison<T>
{
    public static bool Holds(T a, T b) => !TComparison.Holds(a, b);
}
