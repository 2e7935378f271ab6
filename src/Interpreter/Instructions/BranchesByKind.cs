using System.Numerics;

namespace Valley.Interpreter;

/// <summary>Chooses the instruction for a branch that compares.</summary>
internal static class Branches
{
    public static Instruction When(StepCode code, Kind kind, int a, int b, int target) => kind switch
    {
        Kind.Int => Whole<int, uint>(code, a, b, target),
        Kind.Long => Whole<long, ulong>(code, a, b, target),
        Kind.Float => Real<float>(code, a, b, target),
        Kind.Double => Real<double>(code, a, b, target),
        _ => new BranchWhenObjects(a, b, code == StepCode.Beq, target),
    };

    private static Instruction Whole<T, TUnsigned>(StepCode code, int a, int b, int target)
        where T : unmanaged, INumber<T>
        where TUnsigned : unmanaged, INumber<TUnsigned> => code switch
    {
        StepCode.Bge_Un => new BranchWhen<TUnsigned, MoreOrEqual<TUnsigned>>(a, b, target),
        StepCode.Bgt_Un => new BranchWhen<TUnsigned, More<TUnsigned>>(a, b, target),
        StepCode.Ble_Un => new BranchWhen<TUnsigned, LessOrEqual<TUnsigned>>(a, b, target),
        StepCode.Blt_Un => new BranchWhen<TUnsigned, Less<TUnsigned>>(a, b, target),
        _ => Real<T>(code, a, b, target),
    };

    private static Instruction Real<T>(StepCode code, int a, int b, int target) where T : unmanaged, INumber<T> => code switch
    {
        StepCode.Beq => new BranchWhen<T, Equal<T>>(a, b, target),
        StepCode.Bne_Un => new BranchWhen<T, Not<T, Equal<T>>>(a, b, target),
        StepCode.Bge => new BranchWhen<T, MoreOrEqual<T>>(a, b, target),
        StepCode.Bgt => new BranchWhen<T, More<T>>(a, b, target),
        StepCode.Ble => new BranchWhen<T, LessOrEqual<T>>(a, b, target),
        StepCode.Blt => new BranchWhen<T, Less<T>>(a, b, target),
        StepCode.Bge_Un => new BranchWhen<T, Not<T, Less<T>>>(a, b, target),
        StepCode.Bgt_Un => new BranchWhen<T, Not<T, LessOrEqual<T>>>(a, b, target),
        StepCode.Ble_Un => new BranchWhen<T, Not<T, More<T>>>(a, b, target),
        StepCode.Blt_Un => new BranchWhen<T, Not<T, MoreOrEqual<T>>>(a, b, target),
        _ => throw Numbers.Unknown(code, Kind.Double),
    };
}
