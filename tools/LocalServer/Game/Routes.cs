using CsMsg;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Valley.Servers;

/// <summary>All routes.</summary>
internal static class Routes
{
    private const string Request = "c2s_", FromServer = "s2c_";

    /// <summary>Two routes have no message of their own.</summary>
    private static readonly string[] _withoutMessage = ["connector.main.test", "onGameOver"];

    private static readonly Type[] _messages = [.. typeof(roleInfo).Assembly.GetTypes()
        .Where(type => type is { IsNested: false, IsAbstract: false } && type.IsAssignableTo(typeof(IMessage)))];

    /// <summary>
    /// Those of the datagrams come first, so that their numbers stay when the others are shuffled: a datagram doesn't tell
    /// whose list it uses.
    /// </summary>
    public static IReadOnlyList<string> All { get; } = [.. _messages.Select(type => type.Name).Where(IsRoute).Select(MessageRoute.Of)
        .Concat(_withoutMessage).Distinct().OrderBy(route => !IsForDatagrams(route)).ThenBy(route => route, StringComparer.Ordinal)];

    public static int DatagramCount { get; } = All.Count(IsForDatagrams);

    /// <summary>None for a request without an answer.</summary>
    public static IMessage? EmptyReply(string route) => route == "connector.main.reconnectEnter" ? new s2c_connector_main_enter() :
        Array.Find(_messages, type => type.Name == FromServer + route.Replace('.', '_')) is { } reply ? Create(reply) : null;

    public static IMessage Create(Type message) => (IMessage)Activator.CreateInstance(message)!;

    /// <summary>An empty message by its name. One without a route can be told to nobody.</summary>
    public static IMessage Create(string message) =>
        Create(Array.Find(_messages, type => type.Name == message && All.Contains(MessageRoute.Of(message))) ?? throw new FormatException($"There is no message {message}."));

    public static void SetCode(IMessage reply, Code code)
    {
        FieldDescriptor? field = reply.Descriptor.FindFieldByName("code");
        field?.Accessor.SetValue(reply, (int)code);
    }

    private static bool IsRoute(string message) => message.StartsWith(Request, StringComparison.Ordinal) || message.StartsWith(FromServer + "on", StringComparison.Ordinal);

    private static bool IsForDatagrams(string route) => route.StartsWith("game.main.", StringComparison.Ordinal) || route == "onFrame";
}
