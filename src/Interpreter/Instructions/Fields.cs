namespace Valley.Interpreter;

/// <summary>Reads a field of one slot of an object of the module.</summary>
internal sealed class LoadField(int to, int instance, int offset) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To) = Objects.FieldsOf(frame.At(instance).Ref)[offset];
        return Next;
    }
}

internal sealed class LoadNumberField(int to, int instance, int offset) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        frame.At(To).Bits = Objects.FieldsOf(frame.At(instance).Ref)[offset].Bits;
        return Next;
    }
}

internal sealed class LoadFields(int to, int instance, int offset, int count) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slots.Copy(ref Objects.FieldsOf(frame.At(instance).Ref)[offset], ref frame.At(To), count);
        return Next;
    }
}

internal sealed class StoreNumberField(int instance, int value, int offset) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        Objects.FieldsOf(frame.At(instance).Ref)[offset].Bits = frame.At(value).Bits;
        return Next;
    }
}

internal sealed class StoreField(int instance, int value, int offset, int count) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        Slot[] fields = Objects.FieldsOf(frame.At(instance).Ref);
        if (count == 1) fields[offset] = frame.At(value);
        else Slots.Copy(ref frame.At(value), ref fields[offset], count);
        return Next;
    }
}

internal sealed class AddressOfField(int to, int instance, int offset) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Pointer.Set(ref frame.At(To), Objects.FieldsOf(frame.At(instance).Ref), offset);
        return Next;
    }
}

/// <summary>Reads a field of a structure that a pointer leads to.</summary>
internal sealed class LoadFieldAt(int to, int pointer, CodeType owner, int offset, int count) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slot from = frame.At(pointer);
        if (from.Ref is Slot[] slots)
        {
            if (count == 1) frame.At(To) = slots[(int)from.Bits + offset];
            else Slots.Copy(ref slots[(int)from.Bits + offset], ref frame.At(To), count);
            return Next;
        }
        Slot[] whole = new Slot[owner.Size];
        Pointer.Read(from, owner, ref whole[0]);
        Slots.Copy(ref whole[offset], ref frame.At(To), count);
        return Next;
    }
}

internal sealed class StoreFieldAt(int pointer, int value, CodeType owner, int offset, int count, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        Slot to = frame.At(pointer);
        if (to.Ref is Slot[] slots)
        {
            Slots.Copy(ref frame.At(value), ref slots[(int)to.Bits + offset], count);
            return Next;
        }
        Slot[] whole = new Slot[owner.Size];
        Pointer.Read(to, owner, ref whole[0]);
        Slots.Copy(ref frame.At(value), ref whole[offset], count);
        Pointer.Write(to, owner, ref whole[0], domain);
        return Next;
    }
}

internal sealed class AddressOfFieldAt(int to, int pointer, CodeType owner, CodeType type, int offset, InterpreterDomain domain) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slot from = frame.At(pointer);
        if (from.Ref is Slot[] slots) Pointer.Set(ref frame.At(To), slots, (int)from.Bits + offset);
        else Pointer.Set(ref frame.At(To), new PartOfValue(from, owner, type, offset, domain), 0);
        return Next;
    }
}
