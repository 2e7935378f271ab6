/*
 * Loads the built sample module into the interpreter before each test and closes it afterwards;
 * derived tests make its objects with Create.
 */
using Valley.Client;
using Valley.Interpreter;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>The sample module in the interpreter, ready for calls.</summary>
public abstract class FestivalTest : EngineTest
{
    /// <summary>
    /// The module is read from its Debug output, so it has to be built before these tests run.
    /// </summary>
    internal static string Module { get; } = Path.Combine(BuiltContent.ProjectRoot, "tests/Client/Module/bin/Debug/net10.0/hotfix.dll");

    protected FestivalTest() => HotfixHelper.LoadHotfix(Module, true);

    /// <summary>
    /// Only there between the constructor and Dispose, hence the assertion that it is not null.
    /// </summary>
    protected static InterpreterDomain Domain => HotfixHelper.AppDomain!;

    public override void Dispose()
    {
        HotfixHelper.Close();
        base.Dispose();
    }

    protected static object Create(string type, params ReadOnlySpan<object?> args) => Domain.Create(Domain.FindType(type)!, args);
}
