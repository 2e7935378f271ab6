using System.Reflection;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>A field of a compiled object or structure, as a place that a pointer can lead to.</summary>
internal sealed class CompiledField(Slot instance, FieldInfo source, CodeType owner, Kind kind, InterpreterDomain domain) : Place
{
    private Slot _holder = instance;

    public override Type Type => source.FieldType;

    public override object? Value
    {
        get => source.GetValue(source.IsStatic ? null : Owner(ref _holder, source, owner, kind, domain));
        set
        {
            object? self = source.IsStatic ? null : Owner(ref _holder, source, owner, kind, domain);
            if (kind == Kind.Pointer) Change(_holder, owner, self!, box => source.SetValue(box, value), domain);
            else source.SetValue(self, value);
        }
    }

    /// <summary>The compiled object whose field is meant.</summary>
    public static object Owner(ref Slot instance, FieldInfo source, CodeType owner, Kind kind, InterpreterDomain domain)
    {
        object? self = kind == Kind.Pointer ? Pointer.Load(instance, owner) : owner.HandOver(ref instance, source.DeclaringType!, domain);
        return self ?? throw new NullReferenceException();
    }

    /// <summary>Boxes may be shared, so a changed one takes the place of the old.</summary>
    public static void Change(in Slot pointer, CodeType type, object box, Action<object> change, InterpreterDomain domain)
    {
        box = RuntimeHelpers.GetObjectValue(box);
        change(box);
        Slot[] slots = new Slot[type.Size];
        type.Unbox(box, ref slots[0]);
        Pointer.Write(pointer, type, ref slots[0], domain);
    }
}
