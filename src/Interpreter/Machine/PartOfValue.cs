namespace Valley.Interpreter;

/// <summary>A field of a structure that lies in slots here but whole in compiled code, as in an array: it is read and written with the rest.</summary>
internal sealed class PartOfValue(Slot pointer, CodeType owner, CodeType part, int offset, InterpreterDomain domain) : Place
{
    public override Type Type => part.Compiled;

    public override object? Value
    {
        get => part.Box(ref Whole()[offset]);
        set
        {
            Slot[] whole = Whole();
            part.TakeOver(value, ref whole[offset]);
            Pointer.Write(pointer, owner, ref whole[0], domain);
        }
    }

    private Slot[] Whole()
    {
        Slot[] slots = new Slot[owner.Size];
        Pointer.Read(pointer, owner, ref slots[0]);
        return slots;
    }
}
