using System.Numerics;

namespace Valley.Interpreter;

/// <summary>Chooses the instruction for a calculation by the kind of its numbers.</summary>
internal static class Numbers
{
    public static Instruction Calculate(StepCode code, Kind kind, int to, int a, int b) => kind switch
    {
        Kind.Int => Whole<int, uint>(code, to, a, b),
        Kind.Long => Whole<long, ulong>(code, to, a, b),
        Kind.Float => Real<float>(code, to, a, b),
        Kind.Double => Real<double>(code, to, a, b),
        _ => throw Unknown(code, kind),
    };

    public static Instruction Shift(StepCode code, Kind kind, int to, int a, int b) => (code, kind) switch
    {
        (StepCode.Shl, Kind.Int) => new ShiftLeft<int>(to, a, b),
        (StepCode.Shl, Kind.Long) => new ShiftLeft<long>(to, a, b),
        (StepCode.Shr, Kind.Int) => new ShiftRight<int>(to, a, b),
        (StepCode.Shr, Kind.Long) => new ShiftRight<long>(to, a, b),
        (StepCode.Shr_Un, Kind.Int) => new ShiftRight<uint>(to, a, b),
        (StepCode.Shr_Un, Kind.Long) => new ShiftRight<ulong>(to, a, b),
        _ => throw Unknown(code, kind),
    };

    public static Instruction Turn(StepCode code, Kind kind, int to, int a) => (code, kind) switch
    {
        (StepCode.Neg, Kind.Int) => new Negate<int>(to, a),
        (StepCode.Neg, Kind.Long) => new Negate<long>(to, a),
        (StepCode.Neg, Kind.Float) => new Negate<float>(to, a),
        (StepCode.Neg, Kind.Double) => new Negate<double>(to, a),
        (StepCode.Not, Kind.Int) => new Invert<int>(to, a),
        (StepCode.Not, Kind.Long) => new Invert<long>(to, a),
        _ => throw Unknown(code, kind),
    };

    public static Instruction Compare(StepCode code, Kind kind, int to, int a, int b) => kind switch
    {
        Kind.Int => Compare<int, uint>(code, to, a, b),
        Kind.Long => Compare<long, ulong>(code, to, a, b),
        Kind.Float => CompareReal<float>(code, to, a, b),
        Kind.Double => CompareReal<double>(code, to, a, b),
        _ => new CompareObjects(to, a, b, code == StepCode.Ceq),
    };

    public static InterpreterException Unknown(StepCode code, Kind kind) => new($"The instruction {code} is not known for a value of kind {kind}.");

    private static Instruction Whole<T, TUnsigned>(StepCode code, int to, int a, int b)
        where T : unmanaged, IBinaryInteger<T>
        where TUnsigned : unmanaged, IBinaryInteger<TUnsigned> => code switch
    {
        StepCode.Div_Un => new Calculate<TUnsigned, Divide<TUnsigned>>(to, a, b),
        StepCode.Rem_Un => new Calculate<TUnsigned, Remain<TUnsigned>>(to, a, b),
        StepCode.And => new Calculate<T, And<T>>(to, a, b),
        StepCode.Or => new Calculate<T, Or<T>>(to, a, b),
        StepCode.Xor => new Calculate<T, Xor<T>>(to, a, b),
        StepCode.Add_Ovf => new Calculate<T, AddChecked<T>>(to, a, b),
        StepCode.Sub_Ovf => new Calculate<T, SubtractChecked<T>>(to, a, b),
        StepCode.Mul_Ovf => new Calculate<T, MultiplyChecked<T>>(to, a, b),
        StepCode.Add_Ovf_Un => new Calculate<TUnsigned, AddChecked<TUnsigned>>(to, a, b),
        StepCode.Sub_Ovf_Un => new Calculate<TUnsigned, SubtractChecked<TUnsigned>>(to, a, b),
        StepCode.Mul_Ovf_Un => new Calculate<TUnsigned, MultiplyChecked<TUnsigned>>(to, a, b),
        _ => Real<T>(code, to, a, b),
    };

    private static Instruction Real<T>(StepCode code, int to, int a, int b) where T : unmanaged, INumber<T> => code switch
    {
        StepCode.Add => new Calculate<T, Add<T>>(to, a, b),
        StepCode.Sub => new Calculate<T, Subtract<T>>(to, a, b),
        StepCode.Mul => new Calculate<T, Multiply<T>>(to, a, b),
        StepCode.Div => new Calculate<T, Divide<T>>(to, a, b),
        StepCode.Rem => new Calculate<T, Remain<T>>(to, a, b),
        _ => throw Unknown(code, Kind.Double),
    };

    private static Instruction Compare<T, TUnsigned>(StepCode code, int to, int a, int b)
        where T : unmanaged, INumber<T>
        where TUnsigned : unmanaged, INumber<TUnsigned> => code switch
    {
        StepCode.Ceq => new Compare<T, Equal<T>>(to, a, b),
        StepCode.Cgt => new Compare<T, More<T>>(to, a, b),
        StepCode.Clt => new Compare<T, Less<T>>(to, a, b),
        StepCode.Cgt_Un => new Compare<TUnsigned, More<TUnsigned>>(to, a, b),
        _ => new Compare<TUnsigned, Less<TUnsigned>>(to, a, b),
    };

    private static Instruction CompareReal<T>(StepCode code, int to, int a, int b) where T : unmanaged, INumber<T> => code switch
    {
        StepCode.Ceq => new Compare<T, Equal<T>>(to, a, b),
        StepCode.Cgt => new Compare<T, More<T>>(to, a, b),
        StepCode.Clt => new Compare<T, Less<T>>(to, a, b),
        StepCode.Cgt_Un => new Compare<T, Not<T, LessOrEqual<T>>>(to, a, b),
        _ => new Compare<T, Not<T, MoreOrEqual<T>>>(to, a, b),
    };
}
