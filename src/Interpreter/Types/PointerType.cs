namespace Valley.Interpreter;

/// <summary>Where a value lies: ref, out and in, and the object of a structure's methods.</summary>
internal sealed class PointerType(CodeType element) : CodeType(element.Name + "&", element.Compiled.MakeByRefType())
{
    public override Kind Kind => Kind.Pointer;

    public CodeType Element => element;

    public override object? Box(ref Slot from) => Pointer.Load(ref from, element);

    public override void Unbox(object? value, ref Slot to) => throw new InterpreterException($"A pointer to {element} cannot come from compiled code.");

    public override bool IsInstance(object value) => false;
}
