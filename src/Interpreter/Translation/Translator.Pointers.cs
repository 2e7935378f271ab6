using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Reading and writing through ref, out and the object of a structure's methods.</summary>
internal sealed partial class Translator
{
    private bool TranslatePointer(Step next)
    {
        CodeType? type = next.OpCode.Code switch
        {
            StepCode.Ldind_I1 or StepCode.Stind_I1 => _types.Of(typeof(sbyte)),
            StepCode.Ldind_U1 => _types.Of(typeof(byte)),
            StepCode.Ldind_I2 or StepCode.Stind_I2 => _types.Of(typeof(short)),
            StepCode.Ldind_U2 => _types.Of(typeof(ushort)),
            StepCode.Ldind_I4 or StepCode.Ldind_U4 or StepCode.Stind_I4 => _types.Int,
            StepCode.Ldind_I8 or StepCode.Ldind_I or StepCode.Stind_I8 or StepCode.Stind_I => _types.Long,
            StepCode.Ldind_R4 or StepCode.Stind_R4 => _types.Float,
            StepCode.Ldind_R8 or StepCode.Stind_R8 => _types.Double,
            StepCode.Ldind_Ref or StepCode.Stind_Ref => _types.Object,
            StepCode.Ldobj or StepCode.Stobj or StepCode.Initobj or StepCode.Cpobj => _types.Of((TypeReference)next.Operand, method),
            _ => null,
        };
        if (type is null) return next.OpCode.Code is StepCode.Volatile or StepCode.Unaligned or StepCode.Readonly;
        switch (next.OpCode.Code)
        {
            case >= StepCode.Ldind_I1 and <= StepCode.Ldind_Ref or StepCode.Ldobj: Read(type); break;
            case StepCode.Initobj: Emit(new ClearAt(Pop().At, type, _domain)); break;
            case StepCode.Cpobj: Read(type); Write(type); break;
            default: Write(type); break;
        }
        return true;
    }

    private void Read(CodeType type)
    {
        int from = Pop().At, to = Push(type);
        Emit(type.Kind switch
        {
            Kind.Int => LoadShort(type, to, from),
            Kind.Long => new LoadNumberAt<long>(to, from, type),
            Kind.Float => new LoadNumberAt<float>(to, from, type),
            Kind.Double => new LoadNumberAt<double>(to, from, type),
            _ => new LoadAt(to, from, type),
        });
    }

    private void Write(CodeType type)
    {
        Operand value = Pop();
        int to = Pop().At;
        Emit(type.Kind switch
        {
            Kind.Int => StoreShort(type, to, value.At),
            Kind.Long => new StoreNumberAt<long>(to, value.At, type, _domain),
            Kind.Float => new StoreNumberAt<float>(to, value.At, type, _domain),
            Kind.Double => new StoreNumberAt<double>(to, value.At, type, _domain),
            _ => new StoreAt(to, value.At, type, _domain),
        });
    }

    private static Instruction LoadShort(CodeType type, int to, int from) => Type.GetTypeCode(type.Compiled) switch
    {
        TypeCode.SByte => new LoadShortAt<sbyte>(to, from, type),
        TypeCode.Byte or TypeCode.Boolean => new LoadShortAt<byte>(to, from, type),
        TypeCode.Int16 => new LoadShortAt<short>(to, from, type),
        TypeCode.UInt16 or TypeCode.Char => new LoadShortAt<ushort>(to, from, type),
        _ => new LoadNumberAt<int>(to, from, type),
    };

    private Instruction StoreShort(CodeType type, int to, int value) => Type.GetTypeCode(type.Compiled) switch
    {
        TypeCode.SByte or TypeCode.Byte or TypeCode.Boolean => new StoreShortAt<byte>(to, value, type, _domain),
        TypeCode.Int16 or TypeCode.UInt16 or TypeCode.Char => new StoreShortAt<short>(to, value, type, _domain),
        _ => new StoreNumberAt<int>(to, value, type, _domain),
    };
}
