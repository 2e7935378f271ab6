namespace Valley.Interpreter;

/// <summary>A class, interface, array or callback, compiled or of the module.</summary>
internal sealed class ObjectType(string name, Type compiled, InterpretedType? own = null, CodeType? element = null, CodeType[]? arguments = null)
    : CodeType(name, compiled)
{
    public override Kind Kind => Kind.Object;

    public override InterpretedType? Own => own;

    /// <summary>What an array holds.</summary>
    public CodeType? Element => element;

    /// <summary>What the module puts in place of the type parameters of a compiled type.</summary>
    public CodeType[] Arguments => arguments ?? [];

    public override object? Box(ref Slot from) => from.Ref;

    public override void Unbox(object? value, ref Slot to) => to.Ref = value;

    public override object? HandOver(ref Slot from, Type expected, InterpreterDomain domain)
    {
        if (element is null or StructType && from.Ref is InterpretedObject?[] boxes) InterpretedObject.Share(boxes);
        return domain.Outside(from.Ref, expected);
    }

    public override void TakeOver(object? value, ref Slot to) => to.Ref = InterpreterDomain.Inside(value);

    public override bool IsInstance(object value) => value switch
    {
        InterpretedObject instance => own is not null ? instance.Type.Is(own) : instance.Type.Is(Compiled),
        InterpretedDelegate callback => callback.Type == this || Compiled.IsAssignableFrom(callback.Type.Compiled),
        _ => own is null && Compiled.IsInstanceOfType(value),
    };
}
