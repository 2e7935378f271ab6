/*
 * Carries out the calls that find out an object's type, copy it or create it from a type, where
 * that type may belong to the module. Module code sees such a type as a ReflectionType, and TypeOf
 * finds it for objects, enumeration values and delegates. To create something, the handlers go
 * from there to the interpreter's own type and let the domain make it; types of the runtime go to
 * Activator or Array.
 */
using System.Collections;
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
        // Answers with the assembly of the module method that makes the call.
        calls.Add(typeof(Assembly), nameof(Assembly.GetExecutingAssembly), (in NativeCall call) =>
            call.Result.Ref = call.Caller.DeclaringType.ReflectionType.Assembly);
        calls.Add(typeof(object), nameof(MemberwiseClone), (in NativeCall call) => call.Result.Ref = Copy(call.Object(0)!));
        calls.Add(typeof(Array), nameof(Array.CreateInstance), CreateArray);
        calls.Add(typeof(Activator), nameof(Activator.CreateInstance), CreateInstance);
        calls.Add(typeof(Enumerable), nameof(Enumerable.OfType), OfType);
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
        if (value is InterpretedObject instance) return instance.Copy();
        // MemberwiseClone is protected and therefore called by reflection. The copy is shallow.
        return typeof(object).GetMethod(nameof(MemberwiseClone), CompiledMethods.AllOfObjects)!.Invoke(value, null)!;
    }

    /// <summary>For the runtime all classes of the module are one.</summary>
    private static void OfType(in NativeCall call)
    {
        // Each item is brought inside before the test, as IsInstance judges by the module's types,
        // and handed over again afterwards. Nulls drop out, as no type matches them.
        InterpreterDomain domain = call.Domain;
        CodeType type = call.TypeArguments[0];
        IEnumerable<object?> found = ((IEnumerable)call.Outside(0)!).Cast<object?>().Select(InterpreterDomain.Inside)
            .Where(one => one is not null && type.IsInstance(one)).Select(one => domain.HandOver(one, type));
        // Cast gives the sequence the compiled element type that its receiver expects. It runs
        // lazily, so items are tested only when somebody reads them.
        call.Result.Ref = typeof(Enumerable).GetMethod(nameof(Enumerable.Cast))!.MakeGenericMethod(type.Compiled).Invoke(null, [found]);
    }

    private static void CreateArray(in NativeCall call)
    {
        // Lengths come as one array or one by one: a type, 2 and 3 make three arguments and thus
        // two lengths.
        int[] lengths = call.Object(1) as int[] ?? new int[call.Count - 1];
        // With a ready array the condition fails at once and its lengths stay untouched.
        for (int i = 0; call.Object(1) is int && i < lengths.Length; i++) lengths[i] = call.Get<int>(i + 1);
        Type element = call.Object(0) is ReflectionType own ? own.Interpreted.Code.Compiled : (Type)call.Object(0)!;
        call.Result.Ref = Array.CreateInstance(element, lengths);
    }

    private static void CreateInstance(in NativeCall call)
    {
        // One type argument means the generic form, which takes no constructor arguments. A module
        // class is made by the domain, a value is zeroed across all its slots, and any other
        // object comes from the runtime.
        if (call.TypeArguments is [{ } type])
        {
            if (type is ObjectType { Own: { } own }) call.Result.Ref = call.Domain.Make(own);
            else if (type.IsValue) Slots.Clear(ref call.Result, type.Size);
            else type.TakeOver(Activator.CreateInstance(type.Compiled), ref call.Result);
            return;
        }
        // Only an object array counts as constructor arguments; null or anything else in that
        // position leaves the list empty.
        object?[] arguments = call.Count > 1 && call.Object(1) is object?[] given ? given : [];
        call.Result.Ref = call.Object(0) is ReflectionType asked
            ? call.Domain.Make(asked.Interpreted, arguments)
            : InterpreterDomain.Inside(Activator.CreateInstance((Type)call.Object(0)!, arguments));
    }
}
