using System.Runtime.ExceptionServices;

namespace Valley.Interpreter;

internal sealed class Throw(int from, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame) =>
        throw (domain.Outside(frame.At(from).Ref, typeof(Exception)) as Exception ?? new NullReferenceException());
}

internal sealed class Rethrow(int state) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        ((ExceptionDispatchInfo)frame.At(state).Ref!).Throw();
        return null;
    }
}

/// <summary>Goes to a "finally" block and leaves there what comes after it.</summary>
internal sealed class EnterFinally(Handler handler) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(handler.StateAt).Ref = Next;
        return handler.Start;
    }
}

/// <summary>Goes on where the block was entered from, or on with the exception that led there.</summary>
internal sealed class EndFinally(int state) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        object? then = frame.At(state).Ref;
        if (then is ExceptionDispatchInfo exception) exception.Throw();
        return (Instruction?)then;
    }
}

/// <summary>Lies behind the last instruction, so that every one has a next.</summary>
internal sealed class FellOff(InterpretedMethod method) : Instruction
{
    public override Instruction Execute(Frame frame) => throw new InterpreterException($"The code of {method} has no end.");
}

/// <summary>Leaves the answer of a condition behind "when" where the method looks for it.</summary>
internal sealed class EndFilter(int to, int from) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(to) = frame.At(from);
        return null;
    }
}
