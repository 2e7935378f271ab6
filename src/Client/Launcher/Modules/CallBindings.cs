using System.Reflection;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>
/// Generic calls of the game that a module makes with classes of its own. The runtime doesn't know these classes, so the
/// calls are done here; those with the game's classes take the same way.
/// </summary>
public static class CallBindings
{
    public static void Register(InterpreterDomain domain)
    {
        domain.Redirect(typeof(ManagerBase<,>).GetProperty("Inst")!.GetMethod!, (in call) => call.Return(Managers.InstanceOf(call.Types[0])));
        domain.Redirect(Generic<UserNetData>(nameof(UserNetData.Get)), (in call) => call.Return(call.Get<UserNetData>(0).Get(call.Types[0])));

        domain.Redirect(Generic<Node>(nameof(Node.Add)), (in call) => call.Return(Add(call.Get<Node>(0), call.Types[0])));
        domain.Redirect(Generic<Node>(nameof(Node.Get)), (in call) => call.Return(call.Get<Node>(0).Get(call.Types[0])));
        domain.Redirect(Generic<Node>(nameof(Node.Find)), (in call) => call.Return(call.Get<Node>(0).Find(call.Get<string>(1))?.Get(call.Types[0])));
        domain.Redirect(Generic<Node>(nameof(Node.GetOrAdd)),
            (in call) => call.Return(call.Get<Node>(0).Get(call.Types[0]) ?? Add(call.Get<Node>(0), call.Types[0])));
    }

    private static Component Add(Node node, Type component) => node.Add((Component)OwnCode.Create(component));

    private static MethodInfo Generic<T>(string name) => Array.Find(typeof(T).GetMethods(), method => method.Name == name && method.IsGenericMethod)!;
}
