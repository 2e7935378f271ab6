namespace Valley.Interpreter;

/// <summary>The compiled objects that stand for one object of the module, each made when it is first asked for.</summary>
internal sealed class Bridges(InterpretedObject instance)
{
    private readonly Dictionary<Type, object> _made = [];

    /// <summary>That of the class's compiled base, or of its first served interface.</summary>
    public object Main => Make(instance.Type.Adaptor!);

    /// <summary>The one that is of a compiled type.</summary>
    public object For(Type expected)
    {
        InterpreterDomain domain = instance.Type.Domain;
        if (instance.Type.Adaptor is { } adaptor && expected.IsAssignableFrom(adaptor.BridgeType)) return Make(adaptor);
        if (instance.Type.Is(expected) && domain.Adaptors.Find(expected) is { } other) return Make(other);
        if (_made.TryGetValue(expected, out object? known)) return known;
        if (instance.Type.Is(expected) && StandardBridges.Make(expected, instance) is { } standard) return _made[expected] = standard;
        throw new InterpreterException($"{instance.Type} goes to compiled code as {expected}, but no adaptor is registered that serves this.");
    }

    private object Make(CrossBindingAdaptor adaptor) =>
        _made.TryGetValue(adaptor.BridgeType, out object? bridge) ? bridge : _made[adaptor.BridgeType] = adaptor.CreateBridge(instance.Type.Domain, instance);
}
