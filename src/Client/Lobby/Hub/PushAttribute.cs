namespace Valley.Client;

/// <summary>Lets a method of a lobby manager hear a push of the gateway: the one whose message it takes.</summary>
/// <param name="label">Written into the log before the message.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PushAttribute(string? label = null) : Attribute
{
    public string? Label { get; } = label;
}
