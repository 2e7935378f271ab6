using System.Diagnostics;
using System.Text;
using Valley.Engine;

namespace Valley.Interface.Util;

/// <summary>Assertions that log what is wrong, with the calls that led there, and let the caller go on.</summary>
public static partial class Assert
{
    private static readonly Logger _log = new("Assert");

    /// <summary>A destroyed one counts as nothing.</summary>
    public static bool AssertNotNull(EngineObject? obj) =>
        EngineObject.Exists(obj) || Report("The engine object is null, which is unexpected");

    public static bool AssertEquals(object? value, object? expectation) =>
        Equals(value, expectation) || Report("Expect \"{0}\" but get \"{1}\"", expectation, value);

    public static void Fail(string message, params object?[] args) => Fail(1, message, args);

    /// <param name="skipStackFrames">How many of the nearest callers are no news.</param>
    public static void Fail(int skipStackFrames, string message, params object?[] args)
    {
        _log.Error(Logger.Fill(message, args));
        _log.Error(GetStackTrace(skipStackFrames + 1));
    }

    public static string GetStackTrace(int skips)
    {
        StringBuilder text = new();
        foreach (StackFrame frame in new StackTrace(skips + 1, fNeedFileInfo: true).GetFrames())
            text.Append(frame.ToString().TrimEnd()).Append('\n');
        return text.Append("=====================Stack trace finished====================").ToString();
    }

    /// <summary>False, for the assertion to return.</summary>
    private static bool Report(string message, params object?[] args)
    {
        Fail(2, message, args);
        return false;
    }
}
