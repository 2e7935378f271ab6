using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Compares what the module's code says of a compiled method with what there is.</summary>
internal static class Signatures
{
    public static bool Match(MethodReference named, MethodBase method)
    {
        ParameterInfo[] parameters = method.GetParameters();
        if (parameters.Length != named.Parameters.Count || named.HasThis == method.IsStatic) return false;
        if (named.GenericParameters.Count != (method.IsGenericMethodDefinition ? method.GetGenericArguments().Length : 0)) return false;
        if (method is MethodInfo { ReturnType: { } result } && !method.DeclaringType!.IsArray && !Match(named.ReturnType, result)) return false;
        return method.DeclaringType!.IsArray || parameters.Zip(named.Parameters).All(pair => Match(pair.Second.ParameterType, pair.First.ParameterType));
    }

    private static bool Match(TypeReference named, Type type) => named switch
    {
        GenericParameter parameter => type.IsGenericParameter && type.GenericParameterPosition == parameter.Position
            && type.DeclaringMethod is not null == (parameter.Type == GenericParameterType.Method),
        ByReferenceType pointer => type.IsByRef && Match(pointer.ElementType, type.GetElementType()!),
        ArrayType array => type.IsArray && type.GetArrayRank() == array.Rank && Match(array.ElementType, type.GetElementType()!),
        GenericInstanceType generic => type.IsGenericType && Match(generic.ElementType, type.GetGenericTypeDefinition())
            && generic.GenericArguments.Zip(type.GetGenericArguments()).All(pair => Match(pair.First, pair.Second)),
        Mono.Cecil.PointerType pointer => type.IsPointer && Match(pointer.ElementType, type.GetElementType()!),
        TypeSpecification modified => Match(modified.ElementType, type),
        _ => named.Name == type.Name && named.FullName.Replace('/', '+') == type.FullName,
    };
}
