/*
 * Turns the methods that carry a PushAttribute into handlers, kept in one table by route. Add
 * reads an object's methods by reflection and joins their calls to the table; Bind gives the
 * gateway link each route as it then stands. Unbind takes the routes off the link but leaves the
 * table, so the next handshake can bind it again.
 */
using System.Reflection;
using CsMsg;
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
        {
            foreach (PushAttribute push in method.GetCustomAttributes<PushAttribute>())
            {
                Type message = method.GetParameters()[0].ParameterType;
                string route = MessageRoute.OfPush(message.Name);
                // Delegates add up, and a route without one yet counts as null: if two methods
                // take the same message, both run, in the order in which they were added.
                _handlers[route] = _handlers.GetValueOrDefault(route) + HandlerOf(method.IsStatic ? null : manager, method, message, push.Label);
            }
        }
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
    public void Run(IMessage push) => _handlers.GetValueOrDefault(MessageRoute.OfPush(push.Descriptor.Name))?.Invoke(push.ToByteArray());

    /// <summary>
    /// The message class is known only at run time, so ParserFor is closed over it by reflection. A
    /// method that doesn't fit an Action of its message throws here, while it is added, not when a
    /// push comes.
    /// </summary>
    private static Action<byte[]?> HandlerOf(object? manager, MethodInfo method, Type message, string? label) =>
        (Action<byte[]?>)typeof(PushRoutes).GetMethod(nameof(ParserFor), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(message).Invoke(null, [method.CreateDelegate(typeof(Action<>).MakeGenericType(message), manager), label])!;

    private static Action<byte[]?> ParserFor<T>(Action<T> call, string? label) where T : IMessage<T>, new()
    {
        MessageParser<T> parser = new(() => new T());
        return body =>
        {
            // A missing body is parsed as an empty one and gives a message with default values.
            T message = parser.ParseFrom(body ?? []);
            if (label is not null && BDebug.IsOn(LogType.UI)) BDebug.Log(label + message, "yellow", LogType.UI);
            call(message);
        };
    }
}
