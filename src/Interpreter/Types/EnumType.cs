namespace Valley.Interpreter;

/// <summary>An enumeration of the module. Compiled code sees its numbers, and where it takes any object, a value with its name.</summary>
internal sealed class EnumType(string name, InterpretedType own, CodeType number) : CodeType(name, number.Compiled)
{
    public override Kind Kind => number.Kind;

    public override InterpretedType Own => own;

    public override object Box(ref Slot from) => new EnumValue(own, number.Box(ref from)!);

    public override void Unbox(object? value, ref Slot to) => number.Unbox(value is EnumValue wrapped ? wrapped.Number : value, ref to);

    public override object? HandOver(ref Slot from, Type expected, InterpreterDomain domain) =>
        expected == Compiled ? number.Box(ref from) : Box(ref from);

    public override bool IsInstance(object value) => value is EnumValue wrapped && wrapped.Type == own;

    public EnumValue Wrap(object value) => value as EnumValue ?? new EnumValue(own, value);
}
