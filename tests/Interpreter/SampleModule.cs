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
        var domain = new InterpreterDomain();
        using FileStream module = File.OpenRead(PathOf(form, "dll")), symbols = File.OpenRead(PathOf(form, "pdb"));
        domain.LoadModule(module, symbols);
        domain.RegisterAdaptor(new CreatureAdaptor());
        Type own = typeof(InterpretedObject), text = typeof(string), number = typeof(int), flag = typeof(bool);
        foreach (Type[] shape in new Type[][] { [own, flag], [own, number], [own, text], [own, own, number], [text, text], [text, number], [text, typeof(char)], [number, flag], [number, text, number], [typeof(InterpretedObject[]), number], [typeof(IGrouping<char, string>), number], [typeof(IGrouping<char, string>), typeof(char)], [typeof(IGrouping<char, string>), text] })
            domain.Delegates.RegisterFunction(shape);
        domain.Delegates.RegisterMethod(text);
        domain.Delegates.RegisterMethod(own);
        domain.Delegates.RegisterMethod(typeof(Creature));
        domain.Delegates.RegisterFunction(typeof(Creature), flag);
        domain.Delegates.RegisterConvertor<Comparison<InterpretedObject>>(act => new(((Func<InterpretedObject, InterpretedObject, int>)act).Invoke));
        domain.Delegates.RegisterConvertor<Predicate<InterpretedObject>>(act => new(((Func<InterpretedObject, bool>)act).Invoke));
        return domain;
    }

    private static string PathOf(string form, string ending) => Path.Combine(AppContext.BaseDirectory, "Module", form, $"hotfix.{ending}");
}
