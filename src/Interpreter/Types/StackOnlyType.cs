namespace Valley.Interpreter;

/// <summary>
/// A structure that the runtime lets live only on its own stack, like <see cref="Span{T}"/>. Calls on it are redirected, and in
/// its slot lies whatever they make of it.
/// </summary>
internal sealed class StackOnlyType(string name, Type compiled) : CodeType(name, compiled)
{
    public override Kind Kind => Kind.Object;

    public override object? Box(ref Slot from) => from.Ref;

    public override void Unbox(object? value, ref Slot to) => to.Ref = value;

    /// <summary>Compiled code takes the whole content instead.</summary>
    public override object? HandOver(ref Slot from, Type expected, InterpreterDomain domain)
    {
        if (expected == typeof(string)) return from.Ref?.ToString() ?? "";
        return expected.IsArray ? (from.Ref as Window)?.ToArray() ?? from.Ref ?? Array.CreateInstance(expected.GetElementType()!, 0) : from.Ref;
    }

    public override bool IsInstance(object value) => false;
}
