/*
 * Finds the cases by reflection, runs each one natively and in the interpreter, and compares the
 * two results. A public static method without parameters that returns object becomes a case just
 * by being there.
 */
using System.Reflection;

namespace Valley.Tests.Interpreter;

/// <summary>Every case of the module gives in the interpreter what it gives when the runtime runs it.</summary>
public sealed class LanguageTests
{
    /// <summary>
    /// Holds the native result by case name, so a case runs natively once for both forms.
    /// </summary>
    private static readonly Dictionary<string, object?> _native = [];

    public static TheoryData<string, string> Cases()
    {
        TheoryData<string, string> cases = new();
        // IsPublic is false for nested types, so the helpers inside a case class are left out.
        foreach (MethodInfo method in SampleModule.Native.GetTypes().Where(type => type is { Namespace: "Sample.Cases", IsPublic: true })
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)).Where(method => method.ReturnType == typeof(object)))
        {
            cases.Add("Debug", $"{method.DeclaringType!.FullName}.{method.Name}");
            cases.Add("Release", $"{method.DeclaringType!.FullName}.{method.Name}");
        }
        return cases;
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void TheModuleRunsAsItDoesNatively(string form, string name)
    {
        // Sample.Cases.Arithmetic.Kinds splits into the type Sample.Cases.Arithmetic and the
        // method Kinds.
        int point = name.LastIndexOf('.');
        string type = name[..point], method = name[(point + 1)..];
        if (!_native.TryGetValue(name, out object? expected)) _native[name] = expected = SampleModule.Native.GetType(type)!.GetMethod(method)!.Invoke(null, null);
        Assert.Equal(expected, SampleModule.Load(form).Invoke(type, method));
    }
}
