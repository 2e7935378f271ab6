using System.Reflection;

namespace Valley.Interpreter;

/// <summary>
/// A type of the module for code that looks at types: names, bases, attributes, members. It is no type of the runtime, so
/// <see cref="Activator"/> cannot make objects of it: <see cref="InterpreterDomain.Create"/> does.
/// </summary>
public sealed partial class ReflectionType : Type
{
    internal ReflectionType(InterpretedType type) => Interpreted = type;

    public InterpretedType Interpreted { get; }

    public override string Name => Interpreted.Name;

    public override string FullName => Interpreted.FullName;

    public override string? Namespace => Interpreted.Definition.Namespace;

    public override string AssemblyQualifiedName => $"{FullName}, {Interpreted.Definition.Module.Assembly.Name.Name}";

    public override Type? BaseType => Interpreted.BaseCode is { } code ? Of(code) : null;

    public override Type? DeclaringType =>
        Interpreted.Definition.DeclaringType is { } outer ? Of(Interpreted.Domain.Code.Of(outer, Interpreted.Arguments, [])) : null;

    public override Type UnderlyingSystemType => this;

    public override Assembly Assembly => new ReflectionAssembly(Interpreted.Domain, Interpreted.Definition.Module);

    /// <summary>That of the interpreter: the runtime knows none of ours.</summary>
    public override Module Module => typeof(ReflectionType).Module;

    public override Guid GUID => Guid.Empty;

    public override bool IsEnum => Interpreted.IsEnum;

    public override bool IsGenericType => Interpreted.Definition.HasGenericParameters;

    public override bool IsConstructedGenericType => Interpreted.Arguments.Length > 0;

    public override Type[] GetGenericArguments() => [.. Interpreted.Arguments.Select(Of)];

    public override Type GetGenericTypeDefinition() => Of(Interpreted.Domain.Code.Of(Interpreted.Definition, [], []));

    public override Type GetEnumUnderlyingType() => Interpreted.Code.Compiled;

    public override Type[] GetInterfaces() => [.. Interpreted.AllInterfaces.Select(Of)];

    public override Type? GetInterface(string name, bool ignoreCase) => Array.Find(GetInterfaces(), one =>
        (name.Contains('.') ? one.FullName! : one.Name).Equals(name, ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal));

    public override bool IsAssignableFrom(Type? other) => other is ReflectionType type && type.Interpreted.Is(Interpreted);

    public override bool IsSubclassOf(Type other)
    {
        if (other is ReflectionType type) return type != this && Interpreted.Is(type.Interpreted);
        return Interpreted.CompiledBase == other || Interpreted.CompiledBase.IsSubclassOf(other);
    }

    public override bool IsInstanceOfType(object? value) => InterpreterDomain.Inside(value) is { } inside && Interpreted.Code.IsInstance(inside);

    public override bool Equals(Type? other) => other is ReflectionType type && type.Interpreted == Interpreted;

    public override bool Equals(object? other) => Equals(other as Type);

    public override int GetHashCode() => Interpreted.GetHashCode();

    public override string ToString() => FullName;

    public override Type? GetElementType() => null;

    internal static Type Of(CodeType code) => code.Own?.ReflectionType ?? code.Compiled;

    protected override TypeAttributes GetAttributeFlagsImpl() => (TypeAttributes)Interpreted.Definition.Attributes;

    protected override bool IsValueTypeImpl() => Interpreted.IsValue;

    protected override bool HasElementTypeImpl() => false;

    protected override bool IsArrayImpl() => false;

    protected override bool IsByRefImpl() => false;

    protected override bool IsCOMObjectImpl() => false;

    protected override bool IsPointerImpl() => false;

    protected override bool IsPrimitiveImpl() => false;
}
