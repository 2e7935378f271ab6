using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>
/// What one feature knows of the made-up player with whom windows are shown and tested without a server. Every class
/// that implements it takes part.
/// </summary>
public interface ISamplePlayer
{
    /// <summary>Puts the feature's part into the answer to the player's entry.</summary>
    void Fill(s2c_connector_main_enter entry) { }

    /// <summary>What has happened to him since he came in.</summary>
    void Experience(UserNetData hub) { }

    /// <summary>Nothing for a route of another feature.</summary>
    IMessage? Answer(string route, byte[] request) => null;

    /// <summary>With what a widget is shown when it is looked at alone.</summary>
    object? SubjectOf(WidgetEnum widget) => null;
}
