using System.Collections;
using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>The way of an exception through the code of a module.</summary>
public static class ModuleStack
{
    private const string Key = "Module stack", DepthKey = "Module depth";
    private const int MostLines = 60;

    extension(Exception exception)
    {
        /// <summary>The methods and lines of the module that the exception has left so far, the innermost first; none if there were none.</summary>
        public string? InterpretedStack => exception.Data[Key] is List<string> lines ? string.Join('\n', lines) : null;
    }

    /// <summary>A call is noted once, however often its handlers throw the exception again.</summary>
    internal static void Note(Exception exception, int depth, InterpretedMethod method, int offset)
    {
        IDictionary data = exception.Data;
        if (data[DepthKey] is int last && last <= depth) return;
        data[DepthKey] = depth;
        if (data[Key] is not List<string> lines) data[Key] = lines = [];
        if (lines.Count < MostLines) lines.Add($"   at {method}{Line(method, offset)}");
    }

    private static string Line(InterpretedMethod method, int offset)
    {
        SequencePoint? point = method.Definition.DebugInformation.SequencePoints.LastOrDefault(point => point.Offset <= offset && !point.IsHidden);
        return point is null ? "" : $" in {Path.GetFileName(point.Document.Url)}:line {point.StartLine}";
    }
}
