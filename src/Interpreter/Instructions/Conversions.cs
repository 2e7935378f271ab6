using System.Numerics;

namespace Valley.Interpreter;

/// <summary>Chooses the instruction that makes one kind of number of another.</summary>
internal static class Conversions
{
    public static Instruction Make(StepCode code, Kind from, int to, int a)
    {
        bool isUnsigned = code.ToString().EndsWith("_Un", StringComparison.Ordinal) || code is StepCode.Conv_U8 or StepCode.Conv_U;
        return from switch
        {
            Kind.Int => isUnsigned ? Whole<uint>(code, to, a) : Whole<int>(code, to, a),
            Kind.Long => isUnsigned ? Whole<ulong>(code, to, a) : Whole<long>(code, to, a),
            Kind.Float => Whole<float>(code, to, a),
            Kind.Double => Whole<double>(code, to, a),
            _ => throw Numbers.Unknown(code, from),
        };
    }

    private static Instruction Whole<T>(StepCode code, int to, int a) where T : unmanaged, INumber<T> => code switch
    {
        StepCode.Conv_I1 => new Convert<T, sbyte, int>(to, a),
        StepCode.Conv_U1 => new Convert<T, byte, int>(to, a),
        StepCode.Conv_I2 => new Convert<T, short, int>(to, a),
        StepCode.Conv_U2 => new Convert<T, ushort, int>(to, a),
        StepCode.Conv_I4 => new Convert<T, int, int>(to, a),
        StepCode.Conv_U4 => new Convert<T, uint, uint>(to, a),
        StepCode.Conv_I8 or StepCode.Conv_I => new Convert<T, long, long>(to, a),
        StepCode.Conv_U8 or StepCode.Conv_U => new Convert<T, ulong, ulong>(to, a),
        StepCode.Conv_R4 => new Convert<T, float, float>(to, a),
        StepCode.Conv_R8 or StepCode.Conv_R_Un => new Convert<T, double, double>(to, a),
        StepCode.Conv_Ovf_I1 or StepCode.Conv_Ovf_I1_Un => new ConvertChecked<T, sbyte, int>(to, a),
        StepCode.Conv_Ovf_U1 or StepCode.Conv_Ovf_U1_Un => new ConvertChecked<T, byte, int>(to, a),
        StepCode.Conv_Ovf_I2 or StepCode.Conv_Ovf_I2_Un => new ConvertChecked<T, short, int>(to, a),
        StepCode.Conv_Ovf_U2 or StepCode.Conv_Ovf_U2_Un => new ConvertChecked<T, ushort, int>(to, a),
        StepCode.Conv_Ovf_I4 or StepCode.Conv_Ovf_I4_Un => new ConvertChecked<T, int, int>(to, a),
        StepCode.Conv_Ovf_U4 or StepCode.Conv_Ovf_U4_Un => new ConvertChecked<T, uint, uint>(to, a),
        StepCode.Conv_Ovf_I8 or StepCode.Conv_Ovf_I8_Un or StepCode.Conv_Ovf_I or StepCode.Conv_Ovf_I_Un => new ConvertChecked<T, long, long>(to, a),
        StepCode.Conv_Ovf_U8 or StepCode.Conv_Ovf_U8_Un or StepCode.Conv_Ovf_U or StepCode.Conv_Ovf_U_Un => new ConvertChecked<T, ulong, ulong>(to, a),
        _ => throw Numbers.Unknown(code, Kind.Int),
    };
}
