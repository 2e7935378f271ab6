using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Reads a field of compiled code. The object of a class is its bridge if it is of the module.</summary>
internal sealed class LoadCompiledField(
    int to, int instance, FieldInfo field, CodeType type, CodeType owner, Kind kind, InterpreterDomain domain) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? self = field.IsStatic ? null : CompiledField.Owner(ref frame.At(instance), field, owner, kind, domain);
        type.TakeOver(field.GetValue(self), ref frame.At(To));
        return Next;
    }
}

internal sealed class StoreCompiledField(
    int instance, int value, FieldInfo field, CodeType type, CodeType owner, Kind kind, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        object? self = field.IsStatic ? null : CompiledField.Owner(ref frame.At(instance), field, owner, kind, domain);
        object? given = type.HandOver(ref frame.At(value), field.FieldType, domain);
        if (kind != Kind.Pointer) field.SetValue(self, given);
        else CompiledField.Change(frame.At(instance), owner, self!, box => field.SetValue(box, given), domain);
        return Next;
    }
}

internal sealed class AddressOfCompiledField(int to, int instance, FieldInfo field, CodeType owner, Kind kind, InterpreterDomain domain) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slot holder = field.IsStatic ? default : frame.At(instance);
        Pointer.Set(ref frame.At(To), new CompiledField(holder, field, owner, kind, domain), 0);
        return Next;
    }
}
