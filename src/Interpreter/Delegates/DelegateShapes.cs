using System.Linq.Expressions;
using System.Reflection;

namespace Valley.Interpreter;

/// <summary>The common types of callbacks: <see cref="Action"/> and <see cref="Func{TResult}"/> with their arguments.</summary>
internal static class DelegateShapes
{
    public static Type Of(Type[] arguments, Type result) =>
        result == typeof(void) ? Expression.GetActionType(arguments) : Expression.GetFuncType([.. arguments, result]);

    public static Type Of(MethodBase method) =>
        Of([.. method.GetParameters().Select(parameter => parameter.ParameterType)], method is MethodInfo info ? info.ReturnType : typeof(void));
}
