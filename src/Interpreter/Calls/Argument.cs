namespace Valley.Interpreter;

/// <summary>An argument of a call into compiled code: where it lies, and what the compiled method expects.</summary>
internal readonly record struct Argument(int At, CodeType Type, Type Expected)
{
    public object? HandOver(Frame frame, InterpreterDomain domain)
    {
        if (Type is not PointerType pointer) return Type.HandOver(ref frame.At(At), Expected, domain);
        Slot[] value = new Slot[pointer.Element.Size];
        Pointer.Read(frame.At(At), pointer.Element, ref value[0]);
        return pointer.Element.HandOver(ref value[0], Expected.GetElementType() ?? Expected, domain);
    }

    /// <summary>Writes what the method left in a ref or out parameter.</summary>
    public void TakeBack(Frame frame, object? value, InterpreterDomain domain)
    {
        if (Type is not PointerType pointer) return;
        Slot[] slots = new Slot[pointer.Element.Size];
        pointer.Element.TakeOver(value, ref slots[0]);
        Pointer.Write(frame.At(At), pointer.Element, ref slots[0], domain);
    }
}
