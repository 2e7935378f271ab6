using System.Reflection;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>A compiled method or constructor as the module's code calls it.</summary>
internal sealed class CompiledMethod(
    MethodBase method, CodeType owner, CodeType[] ownerArguments, CodeType[] typeArguments, CodeType[] parameters, CodeType? result, Redirection? native)
{
    public MethodBase Method => method;

    public string Name => method.Name;

    /// <summary>The type that the code names, which can have types of the module among its arguments.</summary>
    public CodeType Owner => owner;

    /// <summary>The arguments of that type.</summary>
    public CodeType[] OwnerArguments => ownerArguments;

    /// <summary>The arguments of the method itself.</summary>
    public CodeType[] TypeArguments => typeArguments;

    public CodeType[] Parameters => parameters;

    public CodeType? Result => result;

    /// <summary>What does the work in its place, if it was redirected.</summary>
    public Redirection? Native => native;

    /// <summary>Whether a call leaves a structure as it was.</summary>
    public bool LeavesValue { get; } = !owner.Compiled.IsValueType || owner.Compiled.IsPrimitive || owner.Compiled.IsEnum
        || owner.Compiled.IsDefined(typeof(IsReadOnlyAttribute), false) || method.IsDefined(typeof(IsReadOnlyAttribute), false);

    /// <summary>What a type has for a static member of an interface, like the addition of numbers.</summary>
    public CompiledMethod StaticFor(Type type)
    {
        InterfaceMapping map = type.GetInterfaceMap(method.DeclaringType!);
        int place = Array.IndexOf(map.InterfaceMethods, (MethodInfo)method);
        return new CompiledMethod(map.TargetMethods[place], owner, ownerArguments, typeArguments, parameters, result, native);
    }
}
