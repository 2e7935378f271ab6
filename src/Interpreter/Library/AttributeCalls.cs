using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Attributes asked for by their class, which can be one of the module.</summary>
internal static class AttributeCalls
{
    public static void AddTo(Redirections calls)
    {
        Type type = typeof(CustomAttributeExtensions);
        calls.Add(type, nameof(CustomAttributeExtensions.GetCustomAttribute), (in NativeCall call) => call.Result.Ref = One(Find(call)));
        calls.Add(type, nameof(CustomAttributeExtensions.GetCustomAttributes), All);
        calls.Add(type, nameof(CustomAttributeExtensions.IsDefined), (in NativeCall call) => call.Return(Find(call).Length > 0));
    }

    private static object? One(object[] found)
    {
        if (found.Length > 1) throw new AmbiguousMatchException("Multiple custom attributes of the same type found.");
        return InterpreterDomain.Inside(found.FirstOrDefault());
    }

    private static void All(in NativeCall call)
    {
        object[] found = Find(call);
        Array result = Array.CreateInstance(call.TypeArguments is [var type] ? type.Compiled : typeof(Attribute), found.Length);
        for (int i = 0; i < found.Length; i++) result.SetValue(result is InterpretedObject[] ? InterpreterDomain.Inside(found[i]) : found[i], i);
        call.Result.Ref = result;
    }

    /// <summary>The class is a type argument or the second argument, and the last can say whether inherited ones count.</summary>
    private static object[] Find(in NativeCall call)
    {
        Type? asked = call.TypeArguments is [var named] ? ReflectionType.Of(named) : call.Count > 1 ? call.Object(1) as Type : null;
        Type type = asked ?? typeof(Attribute);
        bool inherit = call.Count == 1 || call.Object(call.Count - 1) is not false;
        ICustomAttributeProvider owner = (ICustomAttributeProvider)call.Object(0)!;

        // What the program itself has compiled cannot bear attributes of the module.
        if (type is ReflectionType && owner.GetType().Assembly != typeof(AttributeCalls).Assembly) return [];
        return owner.GetCustomAttributes(type, inherit);
    }
}
