namespace Valley.Servers;

/// <summary>One player or one team that waits for a battle.</summary>
internal sealed record MatchEntry(BattleMap Map, Player[] Members, TimeSpan Since)
{
    public double Trophies { get; } = Members.Average(member => member.Role.Score);
}
