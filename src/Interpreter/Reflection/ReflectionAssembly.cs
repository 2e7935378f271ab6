using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>A module for code that looks for types in the assembly that holds it.</summary>
internal sealed class ReflectionAssembly(InterpreterDomain domain, ModuleDefinition module) : Assembly
{
    public override string FullName => module.Assembly.FullName;

    public override string Location => "";

    public override AssemblyName GetName() => new(module.Assembly.FullName);

    public override Type[] GetTypes() => [.. domain.Types.Where(type => type.Definition.Module == module).Select(type => type.ReflectionType)];

    public override Type[] GetExportedTypes() => [.. GetTypes().Where(type => type.IsVisible)];

    public override Type? GetType(string name) => Array.Find(GetTypes(), type => type.FullName == name);

    public override Type? GetType(string name, bool throwOnError) =>
        GetType(name) ?? (throwOnError ? throw new TypeLoadException($"{FullName} has no type {name}.") : null);

    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    public override object[] GetCustomAttributes(Type type, bool inherit) => domain.Attributes.Of(module.Assembly, type);

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;

    public override bool Equals(object? other) => other is ReflectionAssembly { Module: var same } && same == Module;

    public override int GetHashCode() => Module.GetHashCode();

    private ModuleDefinition Module => module;
}
