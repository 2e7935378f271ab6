using System.Numerics;

namespace Valley.Interpreter;

/// <summary>Chooses the instruction that makes one kind of number of another.</summary>
internal static class Conversions
{
    public static Instruction Make(StepCode code, Kind from, int to, int a)
    {
        bool isUnsigned = IsUnsigned(code);
        return from switch
        {
            Kind.Int => isUnsigned ? From<uint>(code, to, a) : From<int>(code, to, a),
            Kind.Long => isUnsigned ? From<ulong>(code, to, a) : From<long>(code, to, a),
            Kind.Float => From<float>(code, to, a),
            Kind.Double => From<double>(code, to, a),
            _ => throw Numbers.Unknown(code, from),
        };
    }

    /// <summary>Whether the number that is there counts as one without a sign, which its slot does not tell.</summary>
    private static bool IsUnsigned(StepCode code) => code is StepCode.Conv_U8 or StepCode.Conv_U or StepCode.Conv_R_Un
        or StepCode.Conv_Ovf_I1_Un or StepCode.Conv_Ovf_I2_Un or StepCode.Conv_Ovf_I4_Un or StepCode.Conv_Ovf_I8_Un or StepCode.Conv_Ovf_I_Un
        or StepCode.Conv_Ovf_U1_Un or StepCode.Conv_Ovf_U2_Un or StepCode.Conv_Ovf_U4_Un or StepCode.Conv_Ovf_U8_Un or StepCode.Conv_Ovf_U_Un;

    private static Instruction From<T>(StepCode code, int to, int a) where T : unmanaged, INumber<T> => code switch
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
