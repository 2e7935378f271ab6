using CsMsg;

namespace Valley.Client;

/// <summary>
/// The manager of a room: talks to the server and tells the windows what has changed. The hub makes one of each class at
/// the start of the program; those that a constructor asks for are made before it. It lives through logouts.
/// </summary>
public abstract partial class LobbyManager
{
    /// <summary>
    /// The player has come in, and a room takes what is its own. It comes again after a lost link, with everything anew. The
    /// rooms hear of it in no special order: who needs what another one has taken waits for <see cref="UserNetData.PlayerEntered"/>.
    /// </summary>
    public virtual void Enter(s2c_connector_main_enter entry) { }

    /// <summary>Once for each login, after everybody knows who has come in: here more can be asked of the server.</summary>
    public virtual void AskAfterLogin() { }

    /// <summary>The player has left: what belongs to him is none of the next one's business.</summary>
    public virtual void ResetData() { }
}
