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
            calls.Add(type, "AppendLiteral", (in NativeCall call) => Builder(call).Append((string?)call.Object(1)));
            calls.Add(type, "AppendFormatted", Append);
        }
        calls.Add(handler, ".ctor", (in NativeCall call) => Begin(call, new StringBuilder()));
        calls.Add(appender, ".ctor", (in NativeCall call) => Begin(call, (StringBuilder)call.Object(call.Count - call.Method.Parameters.Length + 2)!));
        foreach (MethodInfo method in typeof(StringBuilder).GetMethods().Where(method => method.GetParameters().Any(parameter => parameter.ParameterType == appender.MakeByRefType())))
            calls.Add(method, method.Name == "AppendLine" ? (in NativeCall call) => call.Result.Ref = ((StringBuilder)call.Object(0)!).AppendLine() : (in NativeCall call) => call.Result.Ref = call.Object(0));
        calls.Add(handler, "ToStringAndClear", (in NativeCall call) => call.Result.Ref = Builder(call).ToString());
        calls.Add(handler, "ToString", (in NativeCall call) => call.Result.Ref = Builder(call).ToString());
    }

    private static StringBuilder Builder(in NativeCall call) => (StringBuilder)call.Object(0)!;

    /// <summary>Called for a new value, or on the place of a variable, which then comes first.</summary>
    private static void Begin(in NativeCall call, StringBuilder builder)
    {
        if (call.Count > call.Method.Parameters.Length) call.Hold(0, builder);
        else call.Result.Ref = builder;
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
        string text = call.Object(1) is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : call.Object(1)?.ToString() ?? "";
        Builder(call).Append(width < 0 ? text.PadRight(-width) : text.PadLeft(width));
    }
}
