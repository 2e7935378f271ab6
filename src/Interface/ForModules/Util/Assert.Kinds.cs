/*
 * Checks that hand a broken expectation to Report and return the outcome, so that the caller can
 * fall back on something else. The yes-or-no checks rely on short-circuiting: Report runs only
 * when the condition fails, and its result becomes that of the check. AssertComponent and AssertIs
 * return the object itself, or null after the report.
 */
using Valley.Engine;

namespace Valley.Interface.Util;

public static partial class Assert
{
    public static bool AssertTrue(bool expression) =>
        expression || Report("The expression is expected to be true while get false");

    public static bool AssertString(string? str) =>
        !string.IsNullOrEmpty(str) || Report("The string is empty or null, which is unexpected");

    /// <summary>
    /// Both ends belong to the range: for 1 to 3, the value 3 passes and 4 is reported.
    /// </summary>
    public static bool AssertInRange(int value, int min, int max) =>
        (value >= min && value <= max) || Report("{0}@[{1}, {2}]", value, min, max);

    public static bool AssertAtLeast(int value, int min) => value >= min || Report("Invalid value {0}. Min {1}", value, min);

    public static bool AssertAtMost(int value, int max) => value <= max || Report("Invalid value {0}. Max {1}", value, max);

    public static bool AssertNotNull(object? obj) => obj is not null || Report("The object is null, which is unexpected");

    public static T? AssertComponent<T>(Node obj) where T : class
    {
        T? component = obj.Get<T>();
        if (component is null) Report("Component is missing: {0}@{1}", typeof(T).Name, obj.GetPath());
        return component;
    }

    /// <summary>
    /// A null obj is reported like one of a wrong type, since null matches no type pattern.
    /// </summary>
    public static T? AssertIs<T>(object? obj) where T : class
    {
        if (obj is not T) Report($"The object is not a {typeof(T).Name}");
        return obj as T;
    }
}
