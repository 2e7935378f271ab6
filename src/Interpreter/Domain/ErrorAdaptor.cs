namespace Valley.Interpreter;

/// <summary>Lets the module have errors of its own.</summary>
internal sealed class ErrorAdaptor : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Exception);

    public override Type BridgeType => typeof(Error);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Error(domain, instance);

    private sealed class Error(InterpreterDomain domain, InterpretedObject instance) : Exception, ICrossBound
    {
        public InterpretedObject Instance => instance;

        public override string Message => instance.Type.Find("get_Message", 0) is { } own ? (string)domain.Invoke(own, instance)! : base.Message;

        public override string ToString() => $"{instance.Type}: {Message}{Environment.NewLine}{StackTrace}";
    }
}
