using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>A field that the module declares.</summary>
public sealed class InterpretedField
{
    internal readonly FieldDefinition Definition;
    internal readonly CodeType Code;

    /// <summary>Where it lies among the slots of its object, or of the static fields of its type.</summary>
    internal readonly int Offset;

    internal InterpretedField(InterpretedType type, FieldDefinition definition, CodeType code, int offset)
    {
        DeclaringType = type;
        Definition = definition;
        Code = code;
        Offset = offset;
    }

    public InterpretedType DeclaringType { get; }

    public string Name => Definition.Name;

    public bool IsStatic => Definition.IsStatic;

    public bool IsPublic => Definition.IsPublic;

    /// <summary>The type; for one that the module declares its own <see cref="InterpretedType.ReflectionType"/>.</summary>
    public Type Type => Code.Own?.ReflectionType ?? Code.Compiled;

    /// <summary>The value as compiled code takes it. The object is not looked at when the field is static.</summary>
    public object? GetValue(InterpretedObject? instance) => Code.HandOver(ref Place(instance), Code.Compiled, DeclaringType.Domain);

    public void SetValue(InterpretedObject? instance, object? value) => Code.TakeOver(value, ref Place(instance));

    private ref Slot Place(InterpretedObject? instance)
    {
        if (IsStatic) return ref DeclaringType.Ready().Statics[Offset];
        return ref (instance ?? throw new ArgumentNullException(nameof(instance))).Fields[Offset];
    }
}
