using static CsMsg.teamUser.Types;

namespace Valley.Servers;

/// <summary>Up to three players who go into matching together; the first one leads.</summary>
internal sealed class Team(string id)
{
    public const int MostMembers = 3;

    public string Id { get; } = id;

    public List<Player> Members { get; } = [];

    public Player Leader => Members[0];

    public Dictionary<Player, E_teamUserState> States { get; } = [];

    public bool IsReady => Members.TrueForAll(member => States[member] == E_teamUserState.Ready);
}
