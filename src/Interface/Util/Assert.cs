using System.Diagnostics;
using System.Text;
using Valley.Engine;

namespace Valley.Interface.Util;

/// <summary>Assertions that log what is wrong, with the calls that led there, and let the caller go on.</summary>
public static class Assert
{
    private static readonly Logger _log = new("Assert");

    public static bool AssertTrue(bool expression) =>
        expression || Report("The expression is expected to be true while get false");

    public static bool AssertString(string? str) =>
        !string.IsNullOrEmpty(str) || Report("The string is empty or null, which is unexpected");

    public static bool AssertInRange(int value, int min, int max) =>
        (value >= min && value <= max) || Report("{0}@[{1}, {2}]", value, min, max);

    public static bool AssertAtLeast(int value, int min) => value >= min || Report("Invalid value {0}. Min {1}", value, min);

    public static bool AssertAtMost(int value, int max) => value <= max || Report("Invalid value {0}. Max {1}", value, max);

    public static bool AssertNotNull(object? obj) => obj is not null || Report("The object is null, which is unexpected");

    /// <summary>A destroyed one counts as nothing.</summary>
    public static bool AssertNotNull(EngineObject? obj) =>
        EngineObject.Exists(obj) || Report("The engine object is null, which is unexpected");

    public static bool AssertEquals(object? value, object? expectation) =>
        Equals(value, expectation) || Report("Expect \"{0}\" but get \"{1}\"", expectation, value);

    public static T? AssertComponent<T>(Node obj) where T : class
    {
        T? component = obj.Get<T>();
        if (component is null) Report("Component is missing: {0}@{1}", typeof(T).Name, obj.GetPath());
        return component;
    }

    public static T? AssertIs<T>(object? obj) where T : class
    {
        if (obj is not T) Report($"The object is not a {typeof(T).Name}");
        return obj as T;
    }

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
