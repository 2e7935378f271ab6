using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Adds callbacks up and takes them apart. Those of the module stay what they are; with a compiled one among them all become compiled.</summary>
internal static class DelegateCalls
{
    public static void AddTo(Redirections calls)
    {
        calls.Add(typeof(Delegate), nameof(Delegate.Combine), (in NativeCall call) => call.Result.Ref = Combine(call.Object(0), call.Object(1), call.Domain));
        calls.Add(typeof(Delegate), nameof(Delegate.Remove), (in NativeCall call) => call.Result.Ref = Remove(call.Object(0), call.Object(1), call.Domain));
        calls.Add(typeof(Delegate), "get_Target", (in NativeCall call) =>
            call.Result.Ref = call.Object(0) is InterpretedDelegate own ? own.Target : ((Delegate)call.Object(0)!).Target);
        calls.Add(typeof(Delegate), "get_Method", (in NativeCall call) => call.Result.Ref = MethodOf(call.Object(0)!));
        calls.Add(typeof(Delegate), nameof(Delegate.GetInvocationList), (in NativeCall call) => call.Result.Ref = PartsOf(call.Object(0)!, call.Domain));
        calls.Add(typeof(Delegate), "op_Equality", (in NativeCall call) => call.Return(Equals(call.Object(0), call.Object(1))));
        calls.Add(typeof(Delegate), "op_Inequality", (in NativeCall call) => call.Return(!Equals(call.Object(0), call.Object(1))));
        calls.Add(typeof(MulticastDelegate), "op_Equality", (in NativeCall call) => call.Return(Equals(call.Object(0), call.Object(1))));
        calls.Add(typeof(MulticastDelegate), "op_Inequality", (in NativeCall call) => call.Return(!Equals(call.Object(0), call.Object(1))));
    }

    private static MethodInfo MethodOf(object callback) => callback is InterpretedDelegate { Method: var own }
        ? new ReflectionMethod((ReflectionType)own.DeclaringType.ReflectionType, own)
        : ((Delegate)callback).Method;

    private static Delegate[] PartsOf(object callback, InterpreterDomain domain) => callback is InterpretedDelegate own
        ? [.. own.Parts.Select(part => (Delegate)domain.Outside(part, typeof(Delegate))!)]
        : ((Delegate)callback).GetInvocationList();

    private static object? Combine(object? a, object? b, InterpreterDomain domain)
    {
        if (a is null || b is null) return a ?? b;
        if (a is InterpretedDelegate first && b is InterpretedDelegate second) return InterpretedDelegate.Of([.. first.Parts, .. second.Parts]);
        Type type = (a as Delegate ?? (Delegate)b).GetType();
        return Delegate.Combine((Delegate)domain.Outside(a, type)!, (Delegate)domain.Outside(b, type)!);
    }

    private static object? Remove(object? from, object? what, InterpreterDomain domain)
    {
        if (from is null || what is null) return from;
        if (from is not InterpretedDelegate all || what is not InterpretedDelegate taken)
        {
            Type type = (from as Delegate ?? (Delegate)what).GetType();
            return InterpreterDomain.Inside(Delegate.Remove((Delegate)domain.Outside(from, type)!, (Delegate)domain.Outside(what, type)!));
        }
        InterpretedDelegate[] parts = [.. all.Parts], gone = [.. taken.Parts];
        for (int i = parts.Length - gone.Length; i >= 0; i--)
        {
            if (parts.AsSpan(i, gone.Length).SequenceEqual(gone)) return InterpretedDelegate.Of([.. parts[..i], .. parts[(i + gone.Length)..]]);
        }
        return from;
    }
}
