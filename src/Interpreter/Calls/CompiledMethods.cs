/*
 * Turns a method reference from the module into a CompiledMethod that the call instructions can
 * use. Find works out the type arguments, lets Open search the owner and its bases, looks for a
 * redirection, and only then closes a generic method and resolves the parameter and result types.
 */
using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Finds the compiled methods that the module's code names.</summary>
internal static class CompiledMethods
{
    public const BindingFlags AllOfObjects = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    public const BindingFlags All = AllOfObjects | BindingFlags.Static;

    public static CompiledMethod Find(MethodReference reference, CodeType owner, InterpretedMethod caller)
    {
        InterpreterDomain domain = caller.Domain;
        CodeType[] ofOwner = ArgumentsOf(reference.DeclaringType, caller);
        CodeType[] ofMethod = ArgumentsOf(reference, caller);
        MethodBase open = Open(reference, owner is NullableType ? typeof(Nullable<>) : owner.Compiled);
        // The search uses the method before its own type arguments are filled in, so one
        // redirection serves all of them. A redirected method also stays open, and its type
        // arguments are passed on in TypeArguments.
        Redirection? native = domain.Redirections.Find(open);
        if (native is null) open = Twins.Of(open);
        MethodBase method = open;
        if (native is null && ofMethod.Length > 0)
            method = ((MethodInfo)open).MakeGenericMethod(CompiledTypes.Choose(open.GetGenericArguments(), ofMethod, domain));
        // A parameter's type can name type parameters of the owner or of the method, so both lists
        // are needed.
        CodeType[] parameters = [.. reference.Parameters.Select(parameter => domain.Code.Of(parameter.ParameterType, ofOwner, ofMethod))];
        CodeType? result = CodeTypes.IsNothing(reference.ReturnType) ? null : domain.Code.Of(reference.ReturnType, ofOwner, ofMethod);
        return new CompiledMethod(method, owner, ofOwner, ofMethod, parameters, result, native);
    }

    /// <summary>What the code puts in place of the parameters of a generic type.</summary>
    public static CodeType[] ArgumentsOf(TypeReference type, InterpretedMethod caller) =>
        type is GenericInstanceType generic ? [.. generic.GenericArguments.Select(argument => caller.Domain.Code.Of(argument, caller))] : [];

    public static CodeType[] ArgumentsOf(MethodReference method, InterpretedMethod caller) =>
        method is GenericInstanceMethod generic ? [.. generic.GenericArguments.Select(argument => caller.Domain.Code.Of(argument, caller))] : [];

    /// <summary>The method, with its own type parameters still open.</summary>
    private static MethodBase Open(MethodReference reference, Type owner)
    {
        MethodReference element = reference.GetElementMethod();
        // Goes from the owner up through its bases, looking only at what each declares, so the
        // nearest match wins.
        for (Type? type = owner; type is not null; type = type.BaseType)
        {
            Type definition = type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type;
            MethodBase? found = definition.GetMember(element.Name, MemberTypes.Method | MemberTypes.Constructor, All | BindingFlags.DeclaredOnly)
                .Cast<MethodBase>().FirstOrDefault(method => Signatures.Match(element, method));
            // The signature is compared on the generic definition, where parameters are still
            // open. For List<int>, Add(T) matches, and this step leads back to Add(int) of the
            // constructed type.
            if (found is not null) return definition == type ? found : (MethodBase)type.GetMemberWithSameMetadataDefinitionAs(found);
        }
        throw new InterpreterException($"The module calls {reference.FullName}, which this program does not have.");
    }
}
