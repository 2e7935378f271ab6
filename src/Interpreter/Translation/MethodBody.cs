namespace Valley.Interpreter;

/// <summary>A method as it runs.</summary>
internal sealed partial class MethodBody(InterpretedMethod method, Instruction first, int size, int constantsAt, Slot[] constants, Handler[] handlers)
{
    /// <summary>How many slots a call takes.</summary>
    public int Size => size;

    public void Run(Frame frame)
    {
        for (int i = 0; i < constants.Length; i++) frame.At(constantsAt + i) = constants[i];
        Instruction? next = first;
        while (next is not null) next = Go(frame, next);
    }

    private Instruction? Go(Frame frame, Instruction? next)
    {
        try
        {
            while (next is not null) next = next.Execute(frame);
            return null;
        }
        catch (Exception exception) when (Concerns(exception, frame, next!.Offset))
        {
            frame.Stack.Unwind(frame.Depth + 1);
            next = Handle(frame, next.Offset, exception);
            if (next is null) throw;
            return next;
        }
    }
}
