using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>
/// Lets classes of the module derive from those of the standard library, like a list with a method more. The bridge is just an
/// object of the library's class, so what the module overrides is not seen by compiled code.
/// </summary>
internal sealed class LibraryAdaptor(Type served) : CrossBindingAdaptor
{
    private static readonly ConditionalWeakTable<object, InterpretedObject> _instances = [];
    private static bool _isUsed;

    public override Type BaseType => served;

    public override Type BridgeType => served;

    public static bool CanServe(Type type) =>
        type is { IsAbstract: false, IsSealed: false, Namespace: { } home } && type != typeof(object) && home.StartsWith("System", StringComparison.Ordinal);

    /// <summary>The object of the module behind one of the library's, if there is one.</summary>
    public static object? Inside(object? value) =>
        _isUsed && value is not null && _instances.TryGetValue(value, out InterpretedObject? instance) ? instance : value;

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance)
    {
        object bridge = RuntimeHelpers.GetUninitializedObject(served);
        _instances.Add(bridge, instance);
        _isUsed = true;
        return bridge;
    }
}
