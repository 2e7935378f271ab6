using Google.Protobuf;

namespace CsMsg;

/// <summary>Where a message goes follows from its name, for clients and server alike.</summary>
public static class MessageRoute
{
    private const int Prefix = 4;

    public static string Of(IMessage request) => Of(request.Descriptor.Name);

    public static string Of(string message) => message[Prefix..].Replace('_', '.');

    /// <summary>The result of a battle comes in the form of the report that clients send.</summary>
    public static string OfPush(string message) => message == nameof(c2s_info_game_gameOver) ? "onGameOver" : Of(message);
}
