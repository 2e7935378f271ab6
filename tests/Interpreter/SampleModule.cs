using Valley.Interpreter;

namespace Valley.Tests.Interpreter;

/// <summary>The sample module as the compiler makes it with and without optimization, each in a domain of its own.</summary>
public static class SampleModule
{
    public static InterpreterDomain Load(string form)
    {
        var domain = new InterpreterDomain();
        using FileStream module = File.OpenRead(PathOf(form, "dll")), symbols = File.OpenRead(PathOf(form, "pdb"));
        domain.LoadModule(module, symbols);
        return domain;
    }

    private static string PathOf(string form, string ending) => Path.Combine(AppContext.BaseDirectory, "Module", form, $"hotfix.{ending}");
}
