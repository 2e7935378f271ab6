using System.Reflection;

namespace Valley.Interpreter;

internal sealed class ReflectionParameter : ParameterInfo
{
    private ReflectionParameter(MemberInfo member, InterpretedMethod method, int position)
    {
        MemberImpl = member;
        PositionImpl = position;
        NameImpl = method.Definition.Parameters[position].Name;
        ClassImpl = ReflectionType.Of(method.Parameters[position]);
        AttrsImpl = (ParameterAttributes)method.Definition.Parameters[position].Attributes;
    }

    public static ParameterInfo[] Of(MemberInfo member, InterpretedMethod method) =>
        [.. Enumerable.Range(0, method.ParameterCount).Select(position => new ReflectionParameter(member, method, position))];
}
