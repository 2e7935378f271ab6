using System.Reflection;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every push that a lobby manager has asked for, with the calls that it leads to.</summary>
public sealed class PushRoutes
{
    private readonly Dictionary<string, Action<byte[]?>> _handlers = [];

    public void Add(object manager)
    {
        foreach (MethodInfo method in HotfixTypeHelper.ClassOf(manager).GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            foreach (PushAttribute push in method.GetCustomAttributes<PushAttribute>())
                _handlers[push.Route] = _handlers.GetValueOrDefault(push.Route) + HandlerOf(method.IsStatic ? null : manager, method, push);
    }

    /// <summary>After a handshake, because only that tells which routes there are.</summary>
    public void Bind()
    {
        foreach ((string route, Action<byte[]?> handler) in _handlers) Gateway.Link.Listen(route, handler);
    }

    public void Unbind()
    {
        foreach (string route in _handlers.Keys) Gateway.Link.Forget(route);
    }

    /// <summary>Runs a push as if the gateway had sent it.</summary>
    public void Run(string route, byte[]? body = null) => _handlers.GetValueOrDefault(route)?.Invoke(body);

    private static Action<byte[]?> HandlerOf(object? manager, MethodInfo method, PushAttribute push)
    {
        if (method.GetParameters() is not [{ ParameterType: var type }])
        {
            Action call = method.CreateDelegate<Action>(manager);
            return _ =>
            {
                if (push.Label is not null) BDebug.Log(push.Label, LogType.UI);
                call();
            };
        }
        return (Action<byte[]?>)typeof(PushRoutes).GetMethod(nameof(ParserFor), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(type).Invoke(null, [method.CreateDelegate(typeof(Action<>).MakeGenericType(type), manager), push.Label])!;
    }

    private static Action<byte[]?> ParserFor<T>(Action<T> call, string? label) where T : IMessage<T>, new()
    {
        MessageParser<T> parser = new(() => new T());
        return body =>
        {
            T message = parser.ParseFrom(body ?? []);
            if (label is not null && BDebug.IsOn(LogType.UI)) BDebug.Log(label + message, "yellow", LogType.UI);
            call(message);
        };
    }
}
