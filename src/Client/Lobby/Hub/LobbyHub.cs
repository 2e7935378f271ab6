global using static Valley.Client.LobbyHub;

namespace Valley.Client;

/// <summary>Everywhere in the client the hub is called so.</summary>
public static class LobbyHub
{
    /// <summary>There is one from the logo on.</summary>
    public static UserNetData Hub => GameDataManager.Inst.UserData!;
}
