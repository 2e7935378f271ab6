using Valley.Engine;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>For components whose values come from a template. A module that brings such components registers it itself.</summary>
public sealed class SerializedComponentAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(InterfaceBehaviour);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(instance);

    public sealed class Adaptor(InterpretedObject instance) : InterfaceBehaviour, ICrossBound
    {
        public InterpretedObject Instance => instance;
    }
}
