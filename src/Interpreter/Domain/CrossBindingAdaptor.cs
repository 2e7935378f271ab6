namespace Valley.Interpreter;

/// <summary>
/// Lets classes of a module derive from a compiled class or implement compiled interfaces: for each of their objects it
/// makes a bridge, which is of the compiled type and forwards to the methods of the module.
/// </summary>
public abstract class CrossBindingAdaptor
{
    /// <summary>The compiled class or interface; none when there are several. A generic class is named without its arguments.</summary>
    public abstract Type? BaseType { get; }

    public virtual Type[]? BaseTypes => null;

    public abstract Type BridgeType { get; }

    /// <summary>Makes the bridge of an object that has just been created; none of its code has run yet.</summary>
    public abstract object CreateBridge(InterpreterDomain domain, InterpretedObject instance);

    internal bool Serves(Type type) => type == BaseType || (BaseTypes is { } types && types.Contains(type))
        || (BaseType is { IsGenericTypeDefinition: true } && type.IsConstructedGenericType && type.GetGenericTypeDefinition() == BaseType);

    /// <summary>The generic class as the bridge derives from it: with arguments that exist in compiled code.</summary>
    internal Type Closed()
    {
        Type type = BridgeType;
        while (!type.IsConstructedGenericType || type.GetGenericTypeDefinition() != BaseType) type = type.BaseType!;
        return type;
    }
}
