namespace Valley.Interpreter;

/// <summary>What passes between the module and compiled code.</summary>
public sealed partial class InterpreterDomain
{
    /// <summary>What module code holds of a value that comes from compiled code.</summary>
    internal static object? Inside(object? value) => value switch
    {
        ICrossBound { Instance: { } instance } => instance,
        Delegate { HasSingleTarget: true, Target: Callback callback } => callback.Source,
        _ => LibraryAdaptor.Inside(value),
    };

    /// <summary>An object of module code as compiled code takes it where the module means a type.</summary>
    internal object? HandOver(object? value, CodeType type)
    {
        Slot[] slots = new Slot[type.Size];
        type.Unbox(value, ref slots[0]);
        return type.HandOver(ref slots[0], type.Compiled, this);
    }

    /// <summary>What compiled code gets that expects a type.</summary>
    internal object? Outside(object? value, Type expected) => value switch
    {
        InterpretedObject instance when expected == typeof(object) => instance.Outside,
        InterpretedObject instance => expected.IsInstanceOfType(instance) ? instance : instance.Bridges.For(expected),
        InterpretedDelegate callback => Delegates.Outside(callback, expected),
        _ => value,
    };
}
