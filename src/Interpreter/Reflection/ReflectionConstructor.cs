using System.Globalization;
using System.Reflection;

namespace Valley.Interpreter;

internal sealed class ReflectionConstructor(ReflectionType owner, InterpretedMethod method) : ConstructorInfo
{
    public override string Name => method.Name;

    public override Type DeclaringType => owner;

    public override Type ReflectedType => owner;

    public override MethodAttributes Attributes => (MethodAttributes)method.Definition.Attributes;

    public override RuntimeMethodHandle MethodHandle => throw new NotSupportedException("A constructor of the module has no handle.");

    public override object Invoke(BindingFlags flags, Binder? binder, object?[]? arguments, CultureInfo? culture)
    {
        InterpretedObject made = new(owner.Interpreted);
        method.Domain.Invoke(method, made, arguments ?? []);
        return made.Outside;
    }

    public override object? Invoke(object? target, BindingFlags flags, Binder? binder, object?[]? arguments, CultureInfo? culture) =>
        method.Domain.Invoke(method, target, arguments ?? []);

    public override ParameterInfo[] GetParameters() => ReflectionParameter.Of(this, method);

    public override MethodImplAttributes GetMethodImplementationFlags() => MethodImplAttributes.IL;

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type type, bool inherit) => method.Domain.Attributes.Of(method.Definition, type);

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;
}
