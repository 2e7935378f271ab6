namespace Valley.Interpreter;

/// <summary>A call that can lead to a method of the module.</summary>
internal abstract class Call(int[] arguments, int to, int resultSize) : Producer(to)
{
    protected int[] Arguments => arguments;

    /// <param name="first">The first of the arguments that the method gets.</param>
    protected void Run(Frame frame, InterpretedMethod method, int first = 0)
    {
        MethodBody body = method.Body;
        Frame callee = frame.Stack.Enter(body.Size);
        for (int i = first; i < arguments.Length; i++) callee.At(i - first) = frame.At(arguments[i]);
        Finish(frame, callee, body);
    }

    /// <summary>The same on an object, which for a structure is the box that holds it.</summary>
    /// <param name="place">Where it stands among the arguments.</param>
    protected void Run(Frame frame, InterpretedMethod method, InterpretedObject self, int place = 0)
    {
        MethodBody body = method.Body;
        Frame callee = frame.Stack.Enter(body.Size);
        if (method.DeclaringType.IsValue) Pointer.Set(ref callee.At(0), self.Fields, 0);
        else callee.At(0).Ref = self;
        for (int i = place + 1; i < arguments.Length; i++) callee.At(i - place) = frame.At(arguments[i]);
        Finish(frame, callee, body);
    }

    /// <summary>What a class has for the called method. It is one object, so that no other thread finds the one without the other.</summary>
    protected sealed class Found(InterpretedType type, InterpretedMethod? method)
    {
        public readonly InterpretedType Type = type;
        public readonly InterpretedMethod? Method = method;
    }

    private void Finish(Frame frame, Frame callee, MethodBody body)
    {
        body.Run(callee);
        if (resultSize == 1) frame.At(To) = callee.At(0);
        else if (resultSize > 1) Slots.Copy(ref callee.At(0), ref frame.At(To), resultSize);
        frame.Stack.Leave(callee);
    }
}

internal sealed class CallOwn(InterpretedMethod method, int[] arguments, int to, int resultSize) : Call(arguments, to, resultSize)
{
    public override Instruction? Execute(Frame frame)
    {
        Run(frame, method);
        return Next;
    }
}

/// <summary>A call on an object of a class: there has to be one.</summary>
internal sealed class CallOnObject(InterpretedMethod method, int[] arguments, int to, int resultSize) : Call(arguments, to, resultSize)
{
    public override Instruction? Execute(Frame frame)
    {
        if (frame.At(Arguments[0]).Ref is null) throw new NullReferenceException();
        Run(frame, method);
        return Next;
    }
}

/// <summary>Calls what the object's class makes of a method. It remembers the last class, which mostly comes again.</summary>
internal sealed class CallVirtual(InterpretedMethod method, int[] arguments, int to, int resultSize) : Call(arguments, to, resultSize)
{
    private Found? _last;

    public override Instruction? Execute(Frame frame)
    {
        InterpretedObject self = (InterpretedObject)(frame.At(Arguments[0]).Ref ?? throw new NullReferenceException());
        Found? known = _last;
        if (known?.Type != self.Type) _last = known = new Found(self.Type, self.Type.Target(method));
        Run(frame, known.Method!, self);
        return Next;
    }
}
