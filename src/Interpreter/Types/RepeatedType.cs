namespace Valley.Interpreter;

/// <summary>
/// One of the small arrays of the library that the compiler puts on the stack to pass several values as a span. It never leaves the
/// method that makes it.
/// </summary>
internal sealed class RepeatedType(string name, Type compiled, CodeType element, int count) : CodeType(name, compiled)
{
    public override Kind Kind => Kind.Struct;

    public override int Size => element.Size * count;

    public override object? Box(ref Slot from) => throw new InterpreterException($"{Name} cannot be an object.");

    public override void Unbox(object? value, ref Slot to) => Slots.Clear(ref to, Size);

    public override bool IsInstance(object value) => false;
}
