using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Finds the compiled types that a module was built against.</summary>
internal static class CompiledTypes
{
    public static Type Find(TypeReference reference)
    {
        string name = reference.FullName.Replace('/', '+');
        string assembly = reference.Scope is AssemblyNameReference scope ? scope.Name : reference.Scope.Name;
        return Type.GetType($"{name}, {assembly}")
            ?? throw new InterpreterException($"The module needs the type {name} of {assembly}, which this program does not have.");
    }

    /// <summary>
    /// A generic type with what stands for the module's types. Where it asks for more of an argument than any object has, the bridge
    /// stands for it.
    /// </summary>
    public static Type Close(Type definition, CodeType[] arguments, InterpreterDomain domain)
    {
        if (arguments.Any(argument => argument.Own is not null) && domain.Adaptors.Find(definition) is { } adaptor) return adaptor.Closed();
        return definition.MakeGenericType(Choose(definition.GetGenericArguments(), arguments, domain));
    }

    public static Type[] Choose(Type[] parameters, CodeType[] arguments, InterpreterDomain domain)
    {
        Type[] chosen = new Type[arguments.Length];
        for (int i = 0; i < chosen.Length; i++)
        {
            Type[] asked = parameters[i].GetGenericParameterConstraints();
            bool fits = arguments[i].Own is null || asked.All(one => one.ContainsGenericParameters || one.IsAssignableFrom(arguments[i].Compiled));
            chosen[i] = fits ? arguments[i].Compiled : domain.Adaptors.Find(arguments[i].Own!)?.BridgeType ?? arguments[i].Compiled;
        }
        return chosen;
    }
}
