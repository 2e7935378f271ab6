using System.Runtime.CompilerServices;
using System.Threading.Tasks.Sources;

namespace Valley.Interpreter;

/// <summary>A compiled structure without a binder. Its box is replaced by each change, never changed itself.</summary>
internal sealed class BoxedType(string name, Type compiled) : CodeType(name, compiled)
{
    private readonly object _empty = RuntimeHelpers.GetUninitializedObject(compiled);

    /// <summary>Several threads may work on such a value at a time, so its box is changed after all. Nobody copies these.</summary>
    private readonly bool _isShared = compiled.IsConstructedGenericType && compiled.GetGenericTypeDefinition() == typeof(ManualResetValueTaskSourceCore<>);

    public override Kind Kind => Kind.Object;

    public override object Box(ref Slot from) => from.Ref ?? _empty;

    /// <summary>The box to call a method on that can change the value.</summary>
    public object ToChange(in Slot pointer)
    {
        if (!_isShared || pointer.Ref is not Slot[] slots) return RuntimeHelpers.GetObjectValue(Pointer.Load(pointer, this)!);
        return slots[(int)pointer.Bits].Ref ??= RuntimeHelpers.GetUninitializedObject(Compiled);
    }

    public override void Unbox(object? value, ref Slot to)
    {
        if (value is not null && !IsInstance(value)) throw new InvalidCastException($"A value of type {value.GetType()} is no {Compiled}.");
        to.Ref = value;
    }

    public override bool IsInstance(object value) => value.GetType() == Compiled;
}
