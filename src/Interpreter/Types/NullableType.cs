namespace Valley.Interpreter;

/// <summary>A value or nothing, held in its box.</summary>
internal sealed class NullableType(string name, Type compiled, CodeType element) : CodeType(name, compiled)
{
    public override Kind Kind => Kind.Object;

    public CodeType Element => element;

    public override object? Box(ref Slot from) => from.Ref;

    public override void Unbox(object? value, ref Slot to) => to.Ref = value;

    public override object? HandOver(ref Slot from, Type expected, InterpreterDomain domain) =>
        from.Ref is EnumValue value && expected != typeof(object) ? value.Number : from.Ref;

    public override void TakeOver(object? value, ref Slot to)
    {
        if (value is not null && element is EnumType own) value = own.Wrap(value);
        to.Ref = value;
    }

    public override bool IsInstance(object value) => element.IsInstance(value);
}
