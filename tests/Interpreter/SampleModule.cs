using System.Reflection;
using Valley.Interpreter;
using Valley.Tests.Interpreter.Host;

namespace Valley.Tests.Interpreter;

/// <summary>The sample module as the compiler makes it with and without optimization.</summary>
public static class SampleModule
{
    /// <summary>The same code as the runtime runs it, to compare with.</summary>
    public static Assembly Native { get; } = Assembly.LoadFrom(PathOf("Debug", "dll"));

    public static InterpreterDomain Load(string form)
    {
        InterpreterDomain domain = new();
        using FileStream module = File.OpenRead(PathOf(form, "dll")), symbols = File.OpenRead(PathOf(form, "pdb"));
        domain.LoadModule(module, symbols);
        domain.RegisterAdaptor(new CreatureAdaptor());
        domain.Delegates.AcceptsAll = true;
        return domain;
    }

    private static string PathOf(string form, string ending) => Path.Combine(AppContext.BaseDirectory, "Module", form, $"hotfix.{ending}");
}
