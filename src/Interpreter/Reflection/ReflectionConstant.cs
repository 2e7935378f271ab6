using System.Globalization;
using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>A constant, such as a value of an enumeration.</summary>
internal sealed class ReflectionConstant(ReflectionType owner, FieldDefinition source) : FieldInfo
{
    private readonly CodeType _type = owner.Interpreted.Domain.Code.Of(source.FieldType, owner.Interpreted);

    public override string Name => source.Name;

    public override Type DeclaringType => owner;

    public override Type ReflectedType => owner;

    public override Type FieldType => ReflectionType.Of(_type);

    public override System.Reflection.FieldAttributes Attributes => (System.Reflection.FieldAttributes)source.Attributes;

    public override RuntimeFieldHandle FieldHandle => throw new NotSupportedException("A field of the module has no handle.");

    public override object? GetRawConstantValue() => source.Constant;

    public override object? GetValue(object? target) => _type switch
    {
        EnumType own => own.Wrap(source.Constant),
        { Compiled.IsEnum: true } => Enum.ToObject(_type.Compiled, source.Constant),
        _ => source.Constant,
    };

    public override void SetValue(object? target, object? value, BindingFlags flags, Binder? binder, CultureInfo? culture) =>
        throw new FieldAccessException($"{Name} is constant.");

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type asked, bool inherit) => owner.Interpreted.Domain.Attributes.Of(source, asked);

    public override bool IsDefined(Type asked, bool inherit) => GetCustomAttributes(asked, inherit).Length > 0;
}
