using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>"async" methods. The compiler makes steps of them, which the module runs; waiting and the task are ours.</summary>
internal static class AsyncCalls
{
    private static readonly Type[] _builders =
    [
        typeof(AsyncTaskMethodBuilder), typeof(AsyncTaskMethodBuilder<>), typeof(AsyncValueTaskMethodBuilder), typeof(AsyncValueTaskMethodBuilder<>),
        typeof(AsyncVoidMethodBuilder),
    ];

    public static void AddTo(Redirections calls)
    {
        foreach (Type type in _builders)
        {
            AddWaiting(calls, type);
            calls.Add(type, "Start", Start);
            calls.Add(type, "SetStateMachine", (in NativeCall _) => { });
            calls.Add(type, "SetResult", (in NativeCall call) => Work(call).Finish(call.Count > 1 ? call.Outside(1) : null));
            calls.Add(type, "SetException", (in NativeCall call) => Work(call).Fail((Exception)call.Outside(1)!));
            calls.Add(type, "get_Task", Task);
        }
        AddWaiting(calls, typeof(AsyncIteratorMethodBuilder));
        calls.Add(typeof(AsyncIteratorMethodBuilder), "MoveNext", Start);
        calls.Add(typeof(AsyncIteratorMethodBuilder), "Complete", (in NativeCall _) => { });
        calls.Add(typeof(AsyncVoidMethodBuilder), "SetException", (in NativeCall call) => Throw((Exception)call.Outside(1)!));
    }

    private static void AddWaiting(Redirections calls, Type type)
    {
        calls.Add(type, "Create", (in NativeCall call) =>
            call.Result.Ref = AsyncWork.Of(call.Method.Owner.Compiled.GetGenericArguments().FirstOrDefault(typeof(object))));
        calls.Add(type, "AwaitOnCompleted", Wait);
        calls.Add(type, "AwaitUnsafeOnCompleted", Wait);
    }

    private static AsyncWork Work(in NativeCall call) => (AsyncWork)call.Object(0)!;

    private static void Task(in NativeCall call)
    {
        AsyncWork work = Work(call);
        Type wanted = call.Method.Result!.Compiled;
        call.Result.Ref = wanted == typeof(ValueTask) ? new ValueTask(work.Task) : wanted.IsValueType ? work.ValueTask : work.Task;
    }

    /// <summary>Nobody waits for such a method, so its errors go where the program looks for them.</summary>
    private static void Throw(Exception exception)
    {
        if (SynchronizationContext.Current is { } context) context.Post(_ => throw exception, null);
        else ThreadPool.QueueUserWorkItem(_ => throw exception);
    }

    /// <summary>The steps of an optimized method lie in its frame. They move to a box of their own, as they may have to wait.</summary>
    private static void Start(in NativeCall call)
    {
        InterpretedObject steps = (InterpretedObject)call.Object(1)!;
        Work(call).Steps = steps;
        Go(call.Domain, steps);
    }

    private static void Go(InterpreterDomain domain, InterpretedObject steps) => domain.Invoke(steps.Type.Find("MoveNext", 0)!, steps);

    private static void Wait(in NativeCall call)
    {
        InterpretedObject steps = Work(call).Steps!;
        InterpreterDomain domain = call.Domain;
        Action go = () => Go(domain, steps);
        object awaiter = call.Object(1)!;
        if (awaiter is ICriticalNotifyCompletion critical) critical.UnsafeOnCompleted(go);
        else if (awaiter is INotifyCompletion compiled) compiled.OnCompleted(go);
        else domain.Invoke(((InterpretedObject)awaiter).Type.Find("OnCompleted", 1)!, awaiter, go);
    }
}
