using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>A compiled structure that lies in slots because it has a binder.</summary>
internal sealed class BoundType<T>(string name, ValueBinder<T> binder) : CodeType(name, typeof(T)), IHolds<T> where T : struct
{
    public override Kind Kind => Kind.Struct;

    public override int Size => binder.Size;

    public override object Box(ref Slot from) => Read(ref from);

    public override void Unbox(object? value, ref Slot to) => Write((T?)value ?? default, ref to);

    public override bool IsInstance(object value) => value is T;

    public T Read(ref Slot from) => binder.Read(MemoryMarshal.CreateReadOnlySpan(ref from, binder.Size));

    public void Write(T value, ref Slot to) => binder.Write(value, MemoryMarshal.CreateSpan(ref to, binder.Size));
}
