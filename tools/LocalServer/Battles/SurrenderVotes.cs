using CsMsg;

namespace Valley.Servers;

/// <summary>
/// A side gives up when all of it agree. People who are not there don't stand in the way; the server's heroes do as long as the
/// battle can still be won.
/// </summary>
internal sealed class SurrenderVotes(World world)
{
    private const int TimeSetting = 35;
    private const int Running = 1, Failed = 2;

    private readonly Dictionary<int, (TimeSpan Since, HashSet<int> Agreed)> _votes = [];

    public int? Loser { get; private set; }

    public void Vote(BattleRoom room, Seat seat, bool isFor)
    {
        if (Loser is { } loser)
        {
            // Whoever still votes has lost his link when the others heard of it.
            seat.Person?.Push(new s2c_onGiveUpSuccess { Camp = loser });
            return;
        }
        if (!isFor)
        {
            if (_votes.ContainsKey(seat.Camp)) Fail(room, seat.Camp);
            return;
        }
        if (!_votes.TryGetValue(seat.Camp, out (TimeSpan Since, HashSet<int> Agreed) vote)) _votes.Add(seat.Camp, vote = (world.Uptime, []));
        vote.Agreed.Add(seat.Uid);
        Seat[] others = [.. room.Seats.Where(other => other.Camp == seat.Camp && other != seat)];
        if (others.Any(other => other.IsFilled) && world.Fighters?.FightOn(room, seat.Camp) == true)
        {
            Fail(room, seat.Camp);
            return;
        }
        foreach (Seat absent in others.Where(other => other.Person is not { IsOnline: true })) vote.Agreed.Add(absent.Uid);
        Tell(room, seat.Camp, Running, vote.Agreed);
        if (vote.Agreed.Count < room.Map.SeatsOfASide) return;
        Loser = seat.Camp;
        room.Push(new s2c_onGiveUpSuccess { Camp = seat.Camp });
    }

    public void Tick(BattleRoom room)
    {
        if (Loser is not null || _votes.Count == 0) return;
        TimeSpan patience = TimeSpan.FromSeconds(world.Tables.Common(TimeSetting));
        foreach (int camp in _votes.Keys.Where(camp => world.Uptime - _votes[camp].Since > patience).ToArray()) Fail(room, camp);
    }

    private static void Tell(BattleRoom room, int camp, int type, IEnumerable<int> agreed)
    {
        s2c_onGiveUpMsg message = new() { Type = type, Uids = { agreed } };
        foreach (Seat seat in room.Persons.Where(seat => seat.Camp == camp)) seat.Person!.Push(message);
    }

    private void Fail(BattleRoom room, int camp)
    {
        Tell(room, camp, Failed, _votes[camp].Agreed);
        _votes.Remove(camp);
    }
}
