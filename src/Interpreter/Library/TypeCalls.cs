using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Types of the module are no types of the runtime, so what makes objects of types is done here.</summary>
internal static class TypeCalls
{
    public static void AddTo(Redirections calls)
    {
        // A type token is the type itself.
        calls.Add(typeof(Type), nameof(Type.GetTypeFromHandle), (in NativeCall call) => call.Result.Ref = call.SlotOf(0).Ref);
        calls.Add(typeof(object), nameof(GetType), (in NativeCall call) => call.Result.Ref = TypeOf(call.Object(0)!));
        calls.Add(typeof(Assembly), nameof(Assembly.GetExecutingAssembly), (in NativeCall call) =>
            call.Result.Ref = call.Caller.DeclaringType.ReflectionType.Assembly);
        calls.Add(typeof(object), nameof(MemberwiseClone), (in NativeCall call) => call.Result.Ref = Copy(call.Object(0)!));
        calls.Add(typeof(Activator), nameof(Activator.CreateInstance), CreateInstance);
    }

    public static Type TypeOf(object value) => value switch
    {
        InterpretedObject instance => instance.Type.ReflectionType,
        EnumValue number => number.Type.ReflectionType,
        InterpretedDelegate callback => ReflectionType.Of(callback.Type),
        _ => value.GetType(),
    };

    public static object Copy(object value)
    {
        if (value is not InterpretedObject instance)
            return typeof(object).GetMethod(nameof(MemberwiseClone), CompiledMethods.AllOfObjects)!.Invoke(value, null)!;
        var copy = new InterpretedObject(instance.Type);
        instance.Fields.CopyTo(copy.Fields, 0);
        return copy;
    }

    private static void CreateInstance(in NativeCall call)
    {
        if (call.TypeArguments is [{ } type])
        {
            if (type is ObjectType { Own: { } own }) call.Result.Ref = call.Domain.Make(own);
            else if (type.IsValue) Slots.Clear(ref call.Result, type.Size);
            else type.TakeOver(Activator.CreateInstance(type.Compiled), ref call.Result);
            return;
        }
        object?[] arguments = call.Count > 1 && call.Object(1) is object?[] given ? given : [];
        call.Result.Ref = call.Object(0) is ReflectionType asked
            ? call.Domain.Make(asked.Interpreted, arguments)
            : InterpreterDomain.Inside(Activator.CreateInstance((Type)call.Object(0)!, arguments));
    }
}
