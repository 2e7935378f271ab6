using System.Reflection;
using System.Text.Json;

namespace Valley.Interpreter;

/// <summary>Lets the module use the serializer of the library with its own types.</summary>
internal static class JsonCalls
{
    public static void AddTo(Redirections calls)
    {
        foreach (MethodInfo method in typeof(JsonSerializer).GetMethods().Where(method => method.IsGenericMethod && method.GetParameters().Length == 2
            && method.GetParameters()[1].ParameterType == typeof(JsonSerializerOptions)))
        {
            if (method.Name == nameof(JsonSerializer.Deserialize) && method.GetParameters()[0].ParameterType == typeof(string))
                calls.Add(method, (in NativeCall call) => call.ReturnJson(call.Get<string>(0), call.Get<JsonSerializerOptions?>(1)));
            else if (method.Name == nameof(JsonSerializer.Serialize) && method.ReturnType == typeof(string))
                calls.Add(method, (in NativeCall call) => call.Return(call.ToJson(0, call.Get<JsonSerializerOptions?>(1))));
        }
    }
}
