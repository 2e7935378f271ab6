using System.Globalization;
using System.Reflection;

namespace Valley.Interpreter;

internal sealed class ReflectionMethod(ReflectionType owner, InterpretedMethod method) : MethodInfo
{
    public override string Name => method.Name;

    public override Type DeclaringType => owner;

    public override Type ReflectedType => owner;

    public override Type ReturnType => method.Result is { } result ? ReflectionType.Of(result) : typeof(void);

    public override MethodAttributes Attributes => (MethodAttributes)method.Definition.Attributes;

    public override RuntimeMethodHandle MethodHandle => throw new NotSupportedException("A method of the module has no handle.");

    public override ICustomAttributeProvider ReturnTypeCustomAttributes => ReturnType;

    public override object? Invoke(object? target, BindingFlags flags, Binder? binder, object?[]? arguments, CultureInfo? culture)
    {
        bool isVirtual = method.Definition.IsVirtual && !method.IsStatic;
        InterpretedMethod called = isVirtual && InterpreterDomain.Inside(target) is InterpretedObject self ? self.Type.Target(method) : method;
        return method.Domain.Invoke(called, target, arguments ?? []);
    }

    public override Delegate CreateDelegate(Type type) => CreateDelegate(type, null);

    /// <summary>Without an object for an instance method, the callback takes it as its first argument.</summary>
    public override Delegate CreateDelegate(Type type, object? target) =>
        (Delegate)method.Domain.Outside(new InterpretedDelegate(method.Domain.Code.Of(type), InterpreterDomain.Inside(target), method), type)!;

    public override ParameterInfo[] GetParameters() => ReflectionParameter.Of(this, method);

    public override MethodImplAttributes GetMethodImplementationFlags() => MethodImplAttributes.IL;

    public override MethodInfo GetBaseDefinition() => this;

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type type, bool inherit) => method.Domain.Attributes.Of(method.Definition, type);

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;
}
