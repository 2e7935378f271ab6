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
        domain.Redirect(Generic<Node>(nameof(Node.Need)), (in call) => call.Return(call.Get<Node>(0).Need(call.Types[0], call.Get<string>(1))));
        domain.Redirect(Generic<Node>(nameof(Node.GetOrAdd)),
            (in call) => call.Return(call.Get<Node>(0).Get(call.Types[0]) ?? Add(call.Get<Node>(0), call.Types[0])));
        domain.Redirect(Generic<Component>(nameof(Component.Get)), (in call) => call.Return(call.Get<Component>(0).Node.Get(call.Types[0])));
        domain.Redirect(Generic<Component>(nameof(Component.Need)), (in call) => call.Return(call.Get<Component>(0).Node.Need(call.Types[0], call.Get<string>(1))));

        Serve<Node>(domain, nameof(Node.GetAll), (in call) => call.Return(AllOf(call.Types[0], call.Get<Node>(0).GetAll<Component>(call.Get<bool>(1)))));
        Serve<RowQuery>(domain, nameof(RowQuery.ToSearch),
            (in call) => call.Return(AllOf(call.Types[0], call.Get<RowQuery>(0).ToSearch(call.Types[0], call.Get<string>(1)))));
        Serve<SQLiteService>(domain, nameof(SQLiteService.FindRow),
            (in call) => call.Return(call.Get<SQLiteService>(0).GetTableRuntime().Where("Id={0}", call.Get<int>(1)).ToSearch(call.Types[0], "*").FirstOrDefault()));
        SingletonAdapter.Redirect(domain);
    }

    /// <summary>Does a call with a class of the module; with the game's classes it goes on as it is.</summary>
    private static void Serve<T>(InterpreterDomain domain, string name, Redirection published)
    {
        MethodInfo method = Generic<T>(name);
        domain.Redirect(method, (in call) =>
        {
            if (OwnCode.IsCompiled(call.Types[0])) call.Return(Pass(method, call));
            else published(call);
        });
    }

    private static object? Pass(MethodInfo method, in NativeCall call)
    {
        object?[] args = new object?[call.Count - 1];
        for (int i = 0; i < args.Length; i++) args[i] = call.Get<object?>(i + 1);
        return method.MakeGenericMethod(call.Types[0]).Invoke(call.Get<object>(0), BindingFlags.DoNotWrapExceptions, null, args, null);
    }

    /// <summary>Those of a class of the module, as the module holds them in its lists.</summary>
    private static List<InterpretedObject> AllOf(Type type, IEnumerable<object> objects) =>
        [.. objects.Where(type.IsInstanceOfType).Select(one => one is ICrossBound { Instance: { } published } ? published : (InterpretedObject)one)];

    private static Component Add(Node node, Type component) => node.Add((Component)OwnCode.Create(component));

    private static MethodInfo Generic<T>(string name) => Array.Find(typeof(T).GetMethods(), method => method.Name == name && method.IsGenericMethod)!;
}
