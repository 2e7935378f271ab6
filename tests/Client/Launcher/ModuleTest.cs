/*
 * Loads one compiled module into the interpreter when a test is constructed and closes it on
 * Dispose, so that derived tests can create its objects and invoke its methods through the domain.
 */
using Valley.Client;
using Valley.Interpreter;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>A module in the interpreter, ready for calls.</summary>
public abstract class ModuleTest : EngineTest
{
    /// <param name="name">One of those in "Modules".</param>
    protected ModuleTest(string name) => HotfixHelper.LoadHotfix(PathOf(name), true);

    protected static InterpreterDomain Domain => HotfixHelper.AppDomain!;

    /// <summary>
    /// Points into the module's Debug output, so the module has to be built before the tests run.
    /// </summary>
    internal static string PathOf(string name) =>
        Path.Combine(BuiltContent.ProjectRoot, $"tests/Client/Modules/{name}/bin/Debug/net10.0/hotfix.dll");

    public override void Dispose()
    {
        HotfixHelper.Close();
        base.Dispose();
    }

    protected static object Create(string type, params ReadOnlySpan<object?> args) => Domain.Create(Domain.FindType(type)!, args);
}
