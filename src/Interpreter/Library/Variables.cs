namespace Valley.Interpreter;

/// <summary>Values of one type that lie in slots side by side, as in the small arrays that the compiler puts on the stack.</summary>
internal sealed class Variables(Slot first, CodeType type, InterpreterDomain domain)
{
    public Slot At(int index) => new() { Ref = first.Ref, Bits = first.Bits + index * type.Size };

    public Array Read(int count)
    {
        Array items = Array.CreateInstance(type.Compiled, count);
        Slot[] value = new Slot[type.Size];
        for (int i = 0; i < count; i++)
        {
            Pointer.Read(At(i), type, ref value[0]);
            items.SetValue(type.HandOver(ref value[0], type.Compiled, domain), i);
        }
        return items;
    }

    public void Write(Array items, int start, int count)
    {
        Slot[] value = new Slot[type.Size];
        for (int i = 0; i < count; i++)
        {
            type.TakeOver(items.GetValue(i), ref value[0]);
            Pointer.Write(At(start + i), type, ref value[0], domain);
        }
    }
}
