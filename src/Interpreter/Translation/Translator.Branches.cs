using Mono.Cecil.Cil;

namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private bool TranslateBranch(Step next)
    {
        switch (next.OpCode.Code)
        {
            case StepCode.Br: Leave(Branch(next, target => new Branch(target))); break;
            case StepCode.Brtrue or StepCode.Brfalse: BranchOn(next); break;
            case >= StepCode.Beq and <= StepCode.Blt_Un: BranchWhen(next); break;
            case StepCode.Switch: Choose(next); break;
            case StepCode.Ret: End(); break;
            case StepCode.Throw: Leave(new Throw(Pop().At, _domain)); break;
            case StepCode.Rethrow: Leave(new Rethrow(_handlers.First(handler => handler.Holds(next.Offset)).StateAt)); break;
            case StepCode.Leave: LeaveGuarded((Step)next.Operand); break;
            case StepCode.Endfinally: Leave(new EndFinally(_handlers.First(handler => handler.Holds(next.Offset)).StateAt)); break;
            case StepCode.Endfilter: Leave(new EndFilter(_stackAt, Pop().At)); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Emits an instruction behind which nothing goes on.</summary>
    private void Leave(Instruction last)
    {
        Emit(last);
        _stack.Clear();
        _isReachable = false;
    }

    private Instruction Branch(Step next, Func<int, Instruction> make)
    {
        int target = ((Step)next.Operand).Offset;
        LeaveFor(target);
        return make(target);
    }

    private void BranchOn(Step next)
    {
        Operand value = Pop();
        bool on = next.OpCode.Code == StepCode.Brtrue;
        Emit(Branch(next, target => value.Kind switch
        {
            Kind.Int => new BranchOnNumber<int>(value.At, on, target),
            Kind.Long => new BranchOnNumber<long>(value.At, on, target),
            _ => new BranchOnObject(value.At, on, target),
        }));
    }

    private void BranchWhen(Step next)
    {
        (Operand a, Operand b) = PopPair();
        Emit(Branch(next, target => Branches.When(next.OpCode.Code, a.Kind, a.At, b.At, target)));
    }

    private void Choose(Step next)
    {
        Operand value = Pop();
        Mono.Cecil.Cil.Instruction[] cases = (Step[])next.Operand;
        foreach (Step one in cases) LeaveFor(one.Offset);
        Emit(new Switch(value.At, [.. cases.Select(one => new Branch(one.Offset))]));
    }

    private void End()
    {
        CodeType? result = method.Result;
        Leave(result is null ? new Return(0, 0) : new Return(Pop().At, result.Size));
    }

    /// <summary>On the way out of guarded code its "finally" blocks run, the innermost first.</summary>
    private void LeaveGuarded(Step target)
    {
        _stack.Clear();
        foreach (Handler handler in _handlers)
        {
            if (handler.RunsAlways && handler.Guards(_step.Offset) && !handler.Guards(target.Offset)) Emit(new EnterFinally(handler));
        }
        _arrivals.TryAdd(target.Offset, []);
        Leave(new Branch(target.Offset));
    }
}
