/*
 * Links a request's route to the feature method that answers it. AllOf finds these methods by
 * their signature: a Player or a Session, then a message whose name starts with c2s_. Run parses
 * the body, calls the method and returns its reply.
 */
using System.Reflection;
using CsMsg;
using Google.Protobuf;

namespace Valley.Servers;

/// <summary>A method of a feature that answers the requests of one route.</summary>
internal sealed class Handler
{
    private readonly Feature _feature;
    private readonly MethodInfo _method;
    private readonly MessageParser _parser;
    private readonly bool _wantsSession;

    private Handler(Feature feature, MethodInfo method, Type request)
    {
        _feature = feature;
        _method = method;
        // Decided once by the first parameter; Run then passes the session itself or its player.
        _wantsSession = method.GetParameters()[0].ParameterType == typeof(Session);
        // Some parts of a request are kept, and what no message knows can be of any size.
        _parser = Routes.Create(request).Descriptor.Parser.WithDiscardUnknownFields(true);
        Route = MessageRoute.Of(request.Name);
    }

    public string Route { get; }

    public static IEnumerable<Handler> AllOf(Feature feature)
    {
        // Only methods that the feature's own class declares count, so a handler inherited from a
        // base class isn't found.
        foreach (MethodInfo method in feature.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (method.GetParameters() is [var from, { ParameterType: var request }]
                && (from.ParameterType == typeof(Player) || from.ParameterType == typeof(Session))
                && request.IsAssignableTo(typeof(IMessage)) && request.Name.StartsWith("c2s_", StringComparison.Ordinal)) yield return new Handler(feature, method, request);
        }
    }

    public IMessage? Run(Session session, ReadOnlySpan<byte> body)
    {
        IMessage request = _parser.ParseFrom(body);
        object? from = _wantsSession ? session : session.Player;
        // Without this flag a Refusal would arrive wrapped in a TargetInvocationException, and a
        // catch for Refusal would miss it. A void method gives null.
        return (IMessage?)_method.Invoke(_feature, BindingFlags.DoNotWrapExceptions, null, [from, request], null);
    }
}
