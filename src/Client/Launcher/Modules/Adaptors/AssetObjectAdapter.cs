using Valley.Engine;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a published class be an asset.</summary>
public sealed class AssetObjectAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(EngineObject);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(instance);

    public sealed class Adaptor(InterpretedObject instance) : EngineObject, ICrossBound
    {
        public InterpretedObject Instance => instance;
    }
}
