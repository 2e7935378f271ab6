namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private bool TranslateNumber(Step next)
    {
        StepCode code = next.OpCode.Code;
        switch (code)
        {
            case StepCode.Localloc:
                Pop();
                Emit(new LoadConstant(Push(_types.Of(typeof(nint))), default));
                return true;
            case StepCode.Add or StepCode.Sub or StepCode.Mul or StepCode.Div or StepCode.Div_Un or StepCode.Rem or StepCode.Rem_Un
                or StepCode.And or StepCode.Or or StepCode.Xor or StepCode.Add_Ovf or StepCode.Add_Ovf_Un or StepCode.Sub_Ovf
                or StepCode.Sub_Ovf_Un or StepCode.Mul_Ovf or StepCode.Mul_Ovf_Un:
                (Operand a, Operand b) = PopPair();
                Emit(Numbers.Calculate(code, a.Kind, Push(a.Type), a.At, b.At));
                return true;
            case StepCode.Shl or StepCode.Shr or StepCode.Shr_Un:
                Operand count = Pop(), value = Pop();
                Emit(Numbers.Shift(code, value.Kind, Push(value.Type), value.At, count.At));
                return true;
            case StepCode.Neg or StepCode.Not:
                Operand one = Pop();
                Emit(Numbers.Turn(code, one.Kind, Push(one.Type), one.At));
                return true;
            case StepCode.Ceq or StepCode.Cgt or StepCode.Cgt_Un or StepCode.Clt or StepCode.Clt_Un:
                (Operand left, Operand right) = PopPair();
                Emit(Numbers.Compare(code, left.Kind, Push(_types.Int), left.At, right.At));
                return true;
            default:
                return TranslateConversion(code);
        }
    }

    private bool TranslateConversion(StepCode code)
    {
        CodeType? to = code switch
        {
            StepCode.Conv_R4 => _types.Float,
            StepCode.Conv_R8 or StepCode.Conv_R_Un => _types.Double,
            StepCode.Conv_I8 or StepCode.Conv_U8 or StepCode.Conv_I or StepCode.Conv_U or StepCode.Conv_Ovf_I8 or StepCode.Conv_Ovf_U8
                or StepCode.Conv_Ovf_I8_Un or StepCode.Conv_Ovf_U8_Un or StepCode.Conv_Ovf_I or StepCode.Conv_Ovf_U
                or StepCode.Conv_Ovf_I_Un or StepCode.Conv_Ovf_U_Un => _types.Long,
            >= StepCode.Conv_I1 and <= StepCode.Conv_U4 or >= StepCode.Conv_Ovf_I1_Un and <= StepCode.Conv_Ovf_U4_Un
                or StepCode.Conv_U1 or StepCode.Conv_U2 or >= StepCode.Conv_Ovf_I1 and <= StepCode.Conv_Ovf_U4 => _types.Int,
            _ => null,
        };
        if (to is null) return false;
        Operand from = Pop();
        if (from.Kind is Kind.Pointer) throw new InterpreterException($"{method} calculates with addresses.");
        int at = Push(to);
        if (from.Kind is Kind.Float or Kind.Double && (code is StepCode.Conv_I1 or StepCode.Conv_U1 or StepCode.Conv_I2 or StepCode.Conv_U2))
        {
            Emit(Conversions.Make(StepCode.Conv_I4, from.Kind, at, from.At));
            from = new Operand(at, at, _types.Int);
        }
        Emit(Conversions.Make(code, from.Kind, at, from.At));
        return true;
    }

    /// <summary>Two operands of one kind. Only lengths and indices come as a longer one.</summary>
    private (Operand, Operand) PopPair()
    {
        Operand b = Pop(), a = Pop();
        if (a.Kind == Kind.Long && b.Kind == Kind.Int) b = Widen(b, Top + a.Type.Size);
        else if (a.Kind == Kind.Int && b.Kind == Kind.Long) a = Widen(a, Top);
        return (a, b);
    }

    private Operand Widen(Operand number, int to)
    {
        Emit(new Convert<int, long, long>(to, number.At));
        return new Operand(to, to, _types.Long);
    }
}
