using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Valley.Interpreter;

/// <summary>Texts with values in them: the compiler gives their parts to a handler, which the runtime lets live only on its own stack.</summary>
internal static class TextCalls
{
    public static void AddTo(Redirections calls)
    {
        Type handler = typeof(DefaultInterpolatedStringHandler), appender = typeof(StringBuilder.AppendInterpolatedStringHandler);
        foreach (Type type in new[] { handler, appender })
        {
            calls.Add(type, ".ctor", Begin);
            calls.Add(type, "AppendLiteral", (in NativeCall call) => Parts(call, 0).Text.Append((string?)call.Object(1)));
            calls.Add(type, "AppendFormatted", Append);
        }
        calls.Add(handler, "ToStringAndClear", (in NativeCall call) => call.Result.Ref = Parts(call, 0).Text.ToString());
        calls.Add(handler, "ToString", (in NativeCall call) => call.Result.Ref = Parts(call, 0).Text.ToString());
        foreach (MethodInfo method in Taking(typeof(string), handler))
            calls.Add(method, (in NativeCall call) => call.Result.Ref = Parts(call, call.Count - 1).Text.ToString());
        foreach (MethodInfo method in Taking(typeof(StringBuilder), appender)) calls.Add(method, method.Name == "AppendLine" ? EndLine : Stay);
        foreach (MethodInfo method in typeof(string).GetMethods().Where(method => method.IsGenericMethod && method.Name is "Join" or "Concat"))
            calls.Add(method, (in NativeCall call) => call.Result.Ref = string.Join(call.Count == 1 ? "" : call.Object(0)?.ToString(), Named(call)));
    }

    private static IEnumerable<MethodInfo> Taking(Type type, Type handler) =>
        type.GetMethods().Where(method => method.GetParameters().Any(parameter => parameter.ParameterType == handler.MakeByRefType()));

    private static void EndLine(in NativeCall call) => call.Result.Ref = ((StringBuilder)call.Object(0)!).AppendLine();

    /// <summary>The parts went into the builder as they came.</summary>
    private static void Stay(in NativeCall call) => call.Result.Ref = call.Object(0);

    private static TextParts Parts(in NativeCall call, int argument) => (TextParts)call.Object(argument)!;

    /// <summary>
    /// Called for a new value, or on the place of a variable, which then comes first. Behind two numbers can come where the text goes
    /// and a culture.
    /// </summary>
    private static void Begin(in NativeCall call)
    {
        StringBuilder? text = null;
        IFormatProvider? culture = null;
        int first = call.Count - call.Method.Parameters.Length;
        for (int i = first + 2; i < call.Count; i++)
        {
            text = call.Object(i) as StringBuilder ?? text;
            culture = call.Object(i) as IFormatProvider ?? culture;
        }
        TextParts parts = new(text ?? new StringBuilder(), culture);
        if (first == 1) call.Hold(0, parts);
        else call.Result.Ref = parts;
    }

    /// <summary>A value, after it perhaps its width and its format.</summary>
    private static void Append(in NativeCall call)
    {
        int width = 0;
        string? format = null;
        for (int i = 2; i < call.Count; i++)
        {
            if (call.Object(i) is int number) width = number;
            else format = (string?)call.Object(i);
        }
        TextParts parts = Parts(call, 0);
        object? value = call.Object(1);
        string text = (value is IFormattable one ? one.ToString(format, parts.Culture ?? CultureInfo.CurrentCulture) : value?.ToString()) ?? "";
        parts.Text.Append(width < 0 ? text.PadRight(-width) : text.PadLeft(width));
    }

    /// <summary>The items of a sequence. For compiled code the values of the module's enumerations are numbers; here they get their names back.</summary>
    private static IEnumerable<object?> Named(NativeCall call)
    {
        object items = call.Outside(call.Count - 1)!;
        IEnumerable<object?> all = items is Window window ? window.All : ((IEnumerable)items).Cast<object?>();
        return call.TypeArguments[0] is EnumType own ? all.Select(item => own.Wrap(item!)) : all;
    }

    private sealed record TextParts(StringBuilder Text, IFormatProvider? Culture);
}
