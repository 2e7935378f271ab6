using System.Reflection;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>
/// The runtime's fast callers take only its own methods. For one of the module there is an empty caller, and the table tells what
/// it stands for.
/// </summary>
internal static class InvokerCalls
{
    private static readonly ConditionalWeakTable<object, MethodBase> _own = [];

    public static void AddTo(Redirections calls)
    {
        calls.Add(typeof(ConstructorInvoker), "Create", (in NativeCall call) => call.Result.Ref = For((ConstructorInfo)call.Object(0)!));
        calls.Add(typeof(ConstructorInvoker), "Invoke", (in NativeCall call) => Return(call, Construct(call.Object(0)!, Arguments(call, 1))));
        calls.Add(typeof(MethodInvoker), "Create", (in NativeCall call) => call.Result.Ref = For((MethodBase)call.Object(0)!));
        calls.Add(typeof(MethodInvoker), "Invoke", (in NativeCall call) => Return(call, Invoke(call.Object(0)!, call.Outside(1), Arguments(call, 2))));
    }

    private static void Return(in NativeCall call, object? value) => call.Result.Ref = InterpreterDomain.Inside(value);

    private static ConstructorInvoker For(ConstructorInfo constructor) =>
        constructor is ReflectionConstructor ? Empty<ConstructorInvoker>(constructor) : ConstructorInvoker.Create(constructor);

    private static MethodInvoker For(MethodBase method) => method is ReflectionMethod ? Empty<MethodInvoker>(method) : MethodInvoker.Create(method);

    private static T Empty<T>(MethodBase method)
    {
        object caller = RuntimeHelpers.GetUninitializedObject(typeof(T));
        _own.Add(caller, method);
        return (T)caller;
    }

    private static object Construct(object caller, object?[] arguments) =>
        _own.TryGetValue(caller, out MethodBase? method) ? ((ConstructorInfo)method).Invoke(arguments) : ((ConstructorInvoker)caller).Invoke(arguments.AsSpan());

    private static object? Invoke(object caller, object? target, object?[] arguments) =>
        _own.TryGetValue(caller, out MethodBase? method) ? method.Invoke(target, arguments) : ((MethodInvoker)caller).Invoke(target, arguments.AsSpan());

    /// <summary>One by one, or all in one span.</summary>
    private static object?[] Arguments(in NativeCall call, int first)
    {
        if (call.Count > first && call.Object(first) is Window window) return (object?[])window.ToArray();
        object?[] arguments = new object?[call.Count - first];
        for (int i = 0; i < arguments.Length; i++) arguments[i] = call.Outside(first + i);
        return arguments;
    }
}
