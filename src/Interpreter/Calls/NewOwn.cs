namespace Valley.Interpreter;

/// <summary>Makes an object of the module and runs its constructor.</summary>
internal sealed class NewObject(InterpretedMethod constructor, int[] arguments, int to) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        InterpretedObject made = new(constructor.DeclaringType);
        MethodBody body = constructor.Body;
        Frame callee = frame.Stack.Enter(body.Size);
        callee.At(0).Ref = made;
        for (int i = 0; i < arguments.Length; i++) callee.At(i + 1) = frame.At(arguments[i]);
        body.Run(callee);
        frame.Stack.Leave(callee);
        frame.At(To).Ref = made;
        return Next;
    }
}

/// <summary>Runs the constructor of a structure right where its value is wanted.</summary>
internal sealed class NewStruct(InterpretedMethod constructor, int[] arguments, int to, int size) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        MethodBody body = constructor.Body;
        Frame callee = frame.Stack.Enter(body.Size);
        for (int i = 0; i < arguments.Length; i++) callee.At(i + 1) = frame.At(arguments[i]);
        Slots.Clear(ref frame.At(To), size);
        Pointer.Set(ref callee.At(0), frame.Slots, To);
        body.Run(callee);
        frame.Stack.Leave(callee);
        return Next;
    }
}
