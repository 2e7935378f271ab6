/*
 * Carries out the members of a nullable for module code, where it is one object: null for no
 * value, else the boxed value. The handlers test or read that object, and Give unboxes it into the
 * result slot where a plain value is expected.
 */
namespace Valley.Interpreter;

/// <summary>A value or nothing lies in a box or is no box.</summary>
internal static class NullableCalls
{
    public static void AddTo(Redirections calls)
    {
        Type type = typeof(Nullable<>);
        calls.Add(type, "get_HasValue", (in NativeCall call) => call.Return(call.Object(0) is not null));
        calls.Add(type, "get_Value", (in NativeCall call) =>
            Give(call, call.Object(0) ?? throw new InvalidOperationException("Nullable object must have a value.")));
        calls.Add(type, "GetValueOrDefault", (in NativeCall call) => Give(call, call.Object(0) ?? (call.Count > 1 ? call.Object(1) : null)));
        calls.Add(type, ".ctor", Make);
        calls.Add(type, "ToString", (in NativeCall call) => call.Result.Ref = call.Object(0)?.ToString() ?? "");
        calls.Add(type, "GetHashCode", (in NativeCall call) => call.Return(call.Object(0)?.GetHashCode() ?? 0));
        calls.Add(type, "Equals", (in NativeCall call) => call.Return(Equals(call.Object(0), call.Object(1))));
    }

    private static void Give(in NativeCall call, object? value) => call.Method.Result!.Unbox(value, ref call.Result);

    /// <summary>Also called on the place of a variable, which then comes first.</summary>
    private static void Make(in NativeCall call)
    {
        // Two arguments are the place of a variable and the value, which Put stores there. With
        // one, the box itself already is the new nullable.
        if (call.Count == 2) call.Put(0, call.Object(1));
        else call.Result.Ref = call.Object(0);
    }
}
