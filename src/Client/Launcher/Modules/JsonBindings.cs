/*
 * Redirects a module's calls of Json.Read, TryRead and Write to handlers that work with the types
 * of the call, using the same Json.Options. HotfixHelper registers them with every module.
 */
using System.Reflection;
using System.Text.Json;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a module read and write JSON with classes of its own, which the serializer does not know.</summary>
public static class JsonBindings
{
    public static void Register(InterpreterDomain domain)
    {
        // A fault in the text goes on to the module here, unlike in TryRead.
        domain.Redirect(Method(nameof(Json.Read)), (in call) => call.ReturnJson(call.Get<string>(0), Json.Options));
        domain.Redirect(Method(nameof(Json.TryRead)), TryRead);
        domain.Redirect(Method(nameof(Json.Write)), (in call) => call.Return(call.ToJson(0, Json.Options)));
    }

    private static void TryRead(in NativeCall call)
    {
        // The null result is set first, so it stands for empty text, which gives no warning, and
        // for text that isn't valid JSON, which does.
        call.Return<object?>(null);
        if (call.Get<string?>(0) is not { Length: > 0 } text) return;
        try
        {
            call.ReturnJson(text, Json.Options);
        }
        catch (JsonException fault)
        {
            Log.Warning($"This is no {call.Types[0].Name}: {fault.Message}");
        }
    }

    /// <summary>
    /// Finds public methods only and throws if a name has overloads.
    /// </summary>
    private static MethodInfo Method(string name) => typeof(Json).GetMethod(name)!;
}
