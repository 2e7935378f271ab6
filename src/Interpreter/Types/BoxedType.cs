using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>A compiled structure without a binder. Its box is replaced by each change, never changed itself.</summary>
internal sealed class BoxedType(string name, Type compiled) : CodeType(name, compiled)
{
    private readonly object empty = RuntimeHelpers.GetUninitializedObject(compiled);

    public override Kind Kind => Kind.Object;

    public override object Box(ref Slot from) => from.Ref ?? empty;

    public override void Unbox(object? value, ref Slot to)
    {
        if (value != null && !IsInstance(value)) throw new InvalidCastException($"A value of type {value.GetType()} is no {Compiled}.");
        to.Ref = value;
    }

    public override bool IsInstance(object value) => value.GetType() == Compiled;
}
