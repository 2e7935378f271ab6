using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Makes the compiled callbacks. Each number of arguments has a class of its own.</summary>
internal static class Callbacks
{
    private static readonly Type[] _actions =
        [typeof(ActionCallback), typeof(ActionCallback<>), typeof(ActionCallback<,>), typeof(ActionCallback<,,>), typeof(ActionCallback<,,,>)];

    private static readonly Type[] _functions =
        [typeof(FuncCallback<>), typeof(FuncCallback<,>), typeof(FuncCallback<,,>), typeof(FuncCallback<,,,>), typeof(FuncCallback<,,,,>)];

    public static Delegate Make(InterpretedDelegate source, Type wanted, InterpreterDomain domain)
    {
        MethodInfo invoke = wanted.GetMethod("Invoke")!;
        int count = invoke.GetParameters().Length;
        if (count >= _actions.Length) throw new InterpreterException($"Callbacks with {count} arguments cannot go to compiled code.");
        Type type = (invoke.ReturnType == typeof(void) ? _actions : _functions)[count];
        if (type.IsGenericTypeDefinition) type = type.MakeGenericType(DelegateShapes.Of(invoke).GetGenericArguments());
        Callback callback = (Callback)Activator.CreateInstance(type)!;
        callback.Source = source;
        callback.Domain = domain;
        return Delegate.CreateDelegate(wanted, callback, "Run");
    }
}
