namespace Valley.Interpreter;

/// <summary>
/// Reads and writes where a pointer leads: into slots, into a compiled array, or to a place that knows by itself how.
/// </summary>
internal static class Pointer
{
    public static void Set(ref Slot pointer, object holder, int index)
    {
        pointer.Ref = holder;
        pointer.Bits = index;
    }

    /// <summary>A structure of the module that lies in an array has a box of its own there; one that others may hold too is copied first.</summary>
    public static void ToElement(ref Slot pointer, Array array, int index, CodeType element)
    {
        if (element is not StructType || array is not InterpretedObject?[] boxes)
        {
            Set(ref pointer, array, index);
            return;
        }
        InterpretedObject box = boxes[index] ?? new InterpretedObject(element.Own!);
        Set(ref pointer, (boxes[index] = box.IsShared ? box.Copy() : box).Fields, 0);
    }

    public static void Read(in Slot pointer, CodeType type, ref Slot to)
    {
        if (pointer.Ref is Slot[] slots) Slots.Copy(ref slots[(int)pointer.Bits], ref to, type.Size);
        else type.TakeOver(Get(pointer), ref to);
    }

    public static void Write(in Slot pointer, CodeType type, ref Slot from, InterpreterDomain domain)
    {
        if (pointer.Ref is Slot[] slots) Slots.Copy(ref from, ref slots[(int)pointer.Bits], type.Size);
        else if (pointer.Ref is Array array) array.SetValue(type.HandOver(ref from, array.GetType().GetElementType()!, domain), pointer.Bits);
        else if (pointer.Ref is Place place) place.Value = (type.Kind == Kind.Int ? domain.Code.Of(place.Type) : type).HandOver(ref from, place.Type, domain);
        else throw new NullReferenceException();
    }

    /// <summary>What lies there, as an object of module code.</summary>
    public static object? Load(in Slot pointer, CodeType type) =>
        pointer.Ref is Slot[] slots ? type.Box(ref slots[(int)pointer.Bits]) : Get(pointer);

    private static object? Get(in Slot pointer) => pointer.Ref switch
    {
        Array array => array.GetValue(pointer.Bits),
        Place place => place.Value,
        _ => throw new NullReferenceException(),
    };
}
