using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Asks for a bridge to a class or interface, in the list that bears it. The build writes the bridge.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
internal sealed class BridgeAttribute(Type served) : Attribute
{
    public Type Served { get; } = served;
}

/// <summary>A compiled object whose calls are answered by a published one.</summary>
internal interface IBridge : ICrossBound
{
    Bridge Bridge { get; set; }
}

internal sealed class FamilyAdapter<TServed, TBridge> : CrossBindingAdaptor where TBridge : class, IBridge
{
    public override Type BaseType => typeof(TServed);

    public override Type BridgeType => typeof(TBridge);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance)
    {
        TBridge made = Bridge.Unmade<TBridge>();
        made.Bridge = new Bridge(domain, instance);
        return made;
    }
}
