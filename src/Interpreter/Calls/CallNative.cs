namespace Valley.Interpreter;

/// <summary>A call that was redirected.</summary>
/// <param name="given">With the object, if there is one.</param>
internal sealed class CallNative(CompiledMethod method, Redirection native, Argument[] given, int to, InterpretedMethod caller) : Producer(to)
{
    public InterpreterDomain Domain => caller.Domain;

    public InterpretedMethod Caller => caller;

    public CompiledMethod Method => method;

    public Argument[] Given => given;

    public override Instruction? Execute(Frame frame)
    {
        native(new NativeCall(frame, this));
        return Next;
    }
}
