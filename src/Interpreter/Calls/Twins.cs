using System.Reflection;

namespace Valley.Interpreter;

/// <summary>
/// Reflection cannot pass a <see cref="Span{T}"/>. Methods that take one have a twin for a whole text or array, which does the same.
/// </summary>
internal static class Twins
{
    public static MethodBase Of(MethodBase method)
    {
        ParameterInfo[] parameters = method.GetParameters();
        if (!parameters.Any(parameter => parameter.ParameterType.IsByRefLike)) return method;
        Type[] texts = [.. parameters.Select(parameter => Whole(parameter.ParameterType, text: true))];
        Type[] arrays = [.. parameters.Select(parameter => Whole(parameter.ParameterType, text: false))];
        IEnumerable<MethodBase> others = method.DeclaringType!.GetMember(method.Name, method.MemberType, CompiledMethods.All).Cast<MethodBase>();
        if (others.FirstOrDefault(other => Takes(other, texts) || Takes(other, arrays)) is { } twin) return twin;
        if (SpanCall.Fits(method)) return method;
        throw new InterpreterException($"{method.DeclaringType}.{method} cannot be called from the module: it has no form that takes whole arrays.");
    }

    private static bool Takes(MethodBase method, Type[] types) =>
        method.GetParameters().Select(parameter => parameter.ParameterType).SequenceEqual(types, Alike.Instance);

    /// <summary>Types are alike when they differ only in whose type parameters they name.</summary>
    private sealed class Alike : EqualityComparer<Type>
    {
        public static readonly Alike Instance = new();

        public override bool Equals(Type? a, Type? b) => a == b || (a is { ContainsGenericParameters: true } && a.ToString() == b?.ToString());

        public override int GetHashCode(Type type) => type.ToString().GetHashCode(StringComparison.Ordinal);
    }

    private static Type Whole(Type type, bool text)
    {
        if (!type.IsByRefLike || !type.IsGenericType) return type;
        Type element = type.GetGenericArguments()[0];
        return text && element == typeof(char) ? typeof(string) : element.MakeArrayType();
    }
}
