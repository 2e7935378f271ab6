namespace Valley.Interpreter;

/// <summary>Lets the module have attributes of its own.</summary>
internal sealed class AttributeAdaptor : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Attribute);

    public override Type BridgeType => typeof(Mark);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Mark(instance);

    private sealed class Mark(InterpretedObject instance) : Attribute, ICrossBound
    {
        public InterpretedObject Instance => instance;
    }
}
