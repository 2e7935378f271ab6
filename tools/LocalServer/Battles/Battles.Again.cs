using CsMsg;

namespace Valley.Servers;

/// <summary>After a battle its people may go into the next one together.</summary>
internal sealed partial class Battles
{
    private static readonly TimeSpan _timeToJoin = TimeSpan.FromSeconds(10);

    private readonly Dictionary<BattleRoom, TimeSpan> _offers = [];

    public void WantMore(Player player, c2s_info_game_playAgainReady request) => Decide(player, wantsMore: true);

    /// <summary>Comes from those, too, who leave a battle that still runs: they are free, and their hero stands still.</summary>
    public void GoHome(Player player, c2s_info_game_playAgainLeave request)
    {
        Decide(player, wantsMore: false);
        if (player.Room is not { } room) return;
        Seat seat = room.Find(player.Uid)!;
        Forget(seat);
        Free(player, room);
        seat.Person = null;
    }

    private void Decide(Player player, bool wantsMore)
    {
        if (_rooms.Values.LastOrDefault(room => room.Persons.Any(seat => seat.Person == player)) is not { Result: not null } room) return;
        room.Find(player.Uid)!.WantsMore = wantsMore;
        room.Push(new s2c_onPlayAgainReadyOrNot { Uid = player.Uid, IsReady = wantsMore });
        if (wantsMore && _offers.TryAdd(room, World.Uptime)) room.Push(new s2c_onPlayAgainTimeStart());
    }

    private void OfferAnother(BattleRoom room)
    {
        if (!_offers.TryGetValue(room, out TimeSpan since)) return;
        if (World.Uptime - since < _timeToJoin && room.Persons.Any(seat => seat.WantsMore is null && seat.Person!.IsOnline)) return;
        _offers.Remove(room);
        Player[] ready = [.. room.Persons.Where(seat => seat.WantsMore == true).Select(seat => seat.Person!).Where(player => player is { IsOnline: true, Matching: null, Room: null })];
        foreach (Seat seat in room.Seats) seat.WantsMore = null;
        foreach (IGrouping<object, Player> party in ready.GroupBy(PartyOf)) World.Matching.Wait(room.Map, [.. party]);

        // Those of a team stay together, but a duel is fought alone.
        object PartyOf(Player player) => room.Map.IsDuel || player.Team is null ? player : player.Team;
    }
}
