using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>Constants, arguments, locals.</summary>
internal sealed partial class Translator
{
    private bool TranslateValue(Step next)
    {
        if (ConstantOf(next) is { } constant)
        {
            int known = _constants.FindIndex(other => IsSame(other, constant.Value));
            if (known >= 0) Push(_constantsAt + known, constant.Type);
            else Emit(new LoadConstant(Push(constant.Type), constant.Value));
            return true;
        }
        switch (next.OpCode.Code)
        {
            case StepCode.Nop or StepCode.Break: break;
            case StepCode.Ldloc: Load(Local(next)); break;
            case StepCode.Ldarg: Load(Argument(next)); break;
            case StepCode.Stloc: Store(Local(next)); break;
            case StepCode.Starg: Store(Argument(next)); break;
            case StepCode.Ldloca: Address(Local(next)); break;
            case StepCode.Ldarga: Address(Argument(next)); break;
            case StepCode.Pop: Pop(); break;
            case StepCode.Dup: Push(_stack[^1].At, _stack[^1].Type); break;
            default: return false;
        }
        return true;
    }

    private (Slot Value, CodeType Type)? ConstantOf(Step next)
    {
        Slot slot = default(Slot);
        switch (next.OpCode.Code)
        {
            case StepCode.Ldc_I4: slot.As<int>() = (int)next.Operand; return (slot, _types.Int);
            case StepCode.Ldc_I8: slot.As<long>() = (long)next.Operand; return (slot, _types.Long);
            case StepCode.Ldc_R4: slot.As<float>() = (float)next.Operand; return (slot, _types.Float);
            case StepCode.Ldc_R8: slot.As<double>() = (double)next.Operand; return (slot, _types.Double);
            case StepCode.Ldnull: return (slot, _types.Object);
            case StepCode.Ldstr: slot.Ref = (string)next.Operand; return (slot, _types.Of(typeof(string)));
            default: return null;
        }
    }

    private static bool IsSame(in Slot a, in Slot b) => a.Bits == b.Bits && Equals(a.Ref, b.Ref);

    private Variable Local(Step next) => _locals[((VariableDefinition)next.Operand).Index];

    private Variable Argument(Step next)
    {
        ParameterDefinition parameter = (ParameterDefinition)next.Operand;
        return _arguments[parameter.Index < 0 ? 0 : parameter.Index + (method.IsStatic ? 0 : 1)];
    }

    private void Load(Variable variable)
    {
        if (variable.IsPointedTo) Copy(variable.At, Push(variable.Type), variable.Type);
        else Push(variable.At, variable.Type);
    }

    private void Store(Variable variable)
    {
        Operand value = Pop();
        int before = _made.Count;
        Settle(variable);
        bool isFresh = _made.Count == before && before > _blockStart && value.At == value.Home && _stack.All(other => other.At != value.At);
        if (isFresh && _made[^1] is Producer last && last.To == value.At) last.To = variable.At;
        else Copy(value.At, variable.At, variable.Type);
    }

    private void Address(Variable variable) => Emit(new AddressOfSlot(Push(_types.PointerTo(variable.Type)), variable.At));
}
