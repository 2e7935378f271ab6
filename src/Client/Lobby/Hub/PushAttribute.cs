namespace Valley.Client;

/// <summary>
/// Binds a method of a lobby manager to a push of the gateway. Its parameter is the parsed message, or nothing when the
/// push carries nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PushAttribute(string route, string? label = null) : Attribute
{
    public string Route { get; } = route;

    /// <summary>Written into the log before the message.</summary>
    public string? Label { get; } = label;
}
