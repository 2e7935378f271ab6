using System.Reflection;

namespace Valley.Interpreter;

/// <summary>What a search for members asks of them.</summary>
internal static class Flags
{
    public static bool Fit(BindingFlags flags, bool isStatic, bool isPublic) =>
        flags.HasFlag(isStatic ? BindingFlags.Static : BindingFlags.Instance) && flags.HasFlag(isPublic ? BindingFlags.Public : BindingFlags.NonPublic);

    public static bool IsNamed(MemberInfo member, string name, BindingFlags flags) =>
        member.Name.Equals(name, flags.HasFlag(BindingFlags.IgnoreCase) ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal);

    public static bool Takes(MethodBase method, Type[]? types) =>
        types is null || method.GetParameters().Select(parameter => parameter.ParameterType).SequenceEqual(types);
}
