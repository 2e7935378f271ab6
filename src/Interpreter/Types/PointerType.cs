namespace Valley.Interpreter;

/// <summary>Where a value lies: ref, out and in, and the object of a structure's methods.</summary>
internal sealed class PointerType(CodeType element) : CodeType(element.Name + "&", element.Compiled.MakeByRefType())
{
    public override Kind Kind => Kind.Pointer;

    public CodeType Element => element;

    public override object? Box(ref Slot from) => Pointer.Load(from, element);

    /// <summary>From compiled code comes a copy of what the place holds.</summary>
    public override void Unbox(object? value, ref Slot to)
    {
        Slot[] copy = new Slot[element.Size];
        element.TakeOver(value, ref copy[0]);
        Pointer.Set(ref to, copy, 0);
    }

    public override bool IsInstance(object value) => false;
}
