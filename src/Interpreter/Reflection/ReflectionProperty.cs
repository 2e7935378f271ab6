using System.Globalization;
using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

internal sealed class ReflectionProperty(ReflectionType owner, PropertyDefinition property) : PropertyInfo
{
    public bool IsStatic => !property.HasThis;

    /// <summary>As public as its more open half.</summary>
    public bool IsPublic => property.GetMethod is { IsPublic: true } || property.SetMethod is { IsPublic: true };

    public override string Name => property.Name;

    public override Type DeclaringType => owner;

    public override Type ReflectedType => owner;

    public override Type PropertyType => ReflectionType.Of(owner.Interpreted.Domain.Code.Of(property.PropertyType, owner.Interpreted));

    public override System.Reflection.PropertyAttributes Attributes => (System.Reflection.PropertyAttributes)property.Attributes;

    public override bool CanRead => property.GetMethod is not null;

    public override bool CanWrite => property.SetMethod is not null;

    public override MethodInfo? GetGetMethod(bool nonPublic) => Half(property.GetMethod, nonPublic);

    public override MethodInfo? GetSetMethod(bool nonPublic) => Half(property.SetMethod, nonPublic);

    public override MethodInfo[] GetAccessors(bool nonPublic) => [.. new[] { GetGetMethod(nonPublic), GetSetMethod(nonPublic) }.OfType<MethodInfo>()];

    public override ParameterInfo[] GetIndexParameters() => GetGetMethod(true)?.GetParameters() ?? [];

    public override object? GetValue(object? target, BindingFlags flags, Binder? binder, object?[]? index, CultureInfo? culture) =>
        (GetGetMethod(true) ?? throw new ArgumentException($"{Name} cannot be read.")).Invoke(target, index);

    public override void SetValue(object? target, object? value, BindingFlags flags, Binder? binder, object?[]? index, CultureInfo? culture) =>
        (GetSetMethod(true) ?? throw new ArgumentException($"{Name} cannot be written.")).Invoke(target, [.. index ?? [], value]);

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type type, bool inherit) => owner.Interpreted.Domain.Attributes.Of(property, type);

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;

    private ReflectionMethod? Half(MethodDefinition? half, bool nonPublic) =>
        half is not null && (nonPublic || half.IsPublic) ? new ReflectionMethod(owner, owner.Interpreted.Method(half, [])) : null;
}
