using System.Globalization;
using System.Reflection;

namespace Valley.Interpreter;

internal sealed class ReflectionField(ReflectionType owner, InterpretedField source) : FieldInfo
{
    public override string Name => source.Name;

    public override Type DeclaringType => owner;

    public override Type ReflectedType => owner;

    public override Type FieldType => source.Type;

    public override FieldAttributes Attributes => (FieldAttributes)source.Definition.Attributes;

    public override RuntimeFieldHandle FieldHandle => throw new NotSupportedException("A field of the module has no handle.");

    public override object? GetValue(object? target) => source.GetValue(InterpreterDomain.Inside(target) as InterpretedObject);

    public override void SetValue(object? target, object? value, BindingFlags flags, Binder? binder, CultureInfo? culture) =>
        source.SetValue(InterpreterDomain.Inside(target) as InterpretedObject, value);

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type type, bool inherit) => source.DeclaringType.Domain.Attributes.Of(source.Definition, type);

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;
}
