/*
 * Holds the queue for battles and starts battles from it. GetReady turns a lone player, or a team
 * once all of it is ready, into one MatchEntry, and Wait puts that in the queue. OnTick tries the
 * entries in turn as the core of a battle, while Cancel, also called when a player leaves, takes
 * an entry out. The queue and the Matching of the members must agree: Wait sets both and Free
 * clears both. An entry is placed or freed as a whole, so a team stays on one side.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.teamUser.Types;

namespace Valley.Servers;

/// <summary>Brings players together who wait for a battle on the same map.</summary>
internal sealed class Matching(World world) : Feature(world)
{
    private static readonly TimeSpan _widerAfter = TimeSpan.FromSeconds(5);

    /// <summary>The longest waiting first.</summary>
    private readonly List<MatchEntry> _waiting = [];

    public s2c_info_role_changeMap ChangeMap(Player player, c2s_info_role_changeMap request)
    {
        BattleMap map = BattleMap.Get(request.MapId);
        // A player without a team may choose freely; in a team the leader's choice is written to
        // each member.
        Refusal.If(player.Team is { } team && team.Leader != player, Code.OnlyLeader);
        foreach (Player member in player.Team?.Members ?? [player]) SetMap(member, map.Id);
        return new s2c_info_role_changeMap();
    }

    public static void SetMap(Player player, int map)
    {
        player.Role.MapId = map;
        player.IsChanged = true;
        player.Push(new s2c_onMapChanged { MapId = map });
    }

    public s2c_info_game_ready GetReady(Player player, c2s_info_game_ready request)
    {
        Refusal.If(player.Matching is not null, Code.MatchingRuns);
        Refusal.If(player.Room is not null, Code.BattleRuns);
        BattleMap map = BattleMap.Get((player.Team?.Leader ?? player).Role.MapId);
        // Without a team the count is null and the comparison false, so a lone player passes.
        Refusal.If(player.Team?.Members.Count > map.SeatsOfASide, Code.TeamTooLarge);
        // The caller's own state is set before IsReady is asked, so the last member to get ready
        // is the one who puts the team in the queue.
        World.Teams.SetState(player, E_teamUserState.Ready);
        if (player.Team is null) Wait(map, [player]);
        else if (player.Team.IsReady) Wait(map, [.. player.Team.Members]);
        return new s2c_info_game_ready();
    }

    public s2c_info_game_cancelReady CancelReady(Player player, c2s_info_game_cancelReady request)
    {
        // Works only before the search begins; once the player has an entry, Cancel is the way
        // out.
        Refusal.If(player.Matching is not null, Code.MatchingRuns);
        World.Teams.SetState(player, E_teamUserState.None);
        return new s2c_info_game_cancelReady();
    }

    public void Cancel(Player player, c2s_info_game_cancelMatch request) => Cancel(player);

    public s2c_info_game_reconnectMatch ComeBack(Player player, c2s_info_game_reconnectMatch request)
    {
        Refusal.If(player.Room is not null, Code.BattleRuns);
        Refusal.If(player.Matching is null, Code.NotPossible);
        return new s2c_info_game_reconnectMatch { UserNum = Gathered(player.Matching!.Map), NeedNum = player.Matching.Map.Seats };
    }

    public void Wait(BattleMap map, Player[] members)
    {
        MatchEntry entry = new(map, members, World.Uptime);
        // Appending keeps the list in order of arrival, which OnTick and TryStart depend on. It
        // also comes before the pushes, so that Gathered counts the newcomers.
        _waiting.Add(entry);
        foreach (Player member in members)
        {
            // Set before TellPresence, which reads Matching to find out what friends should see.
            member.Matching = entry;
            World.Teams.SetState(member, E_teamUserState.Match);
            World.Friends.TellPresence(member);
            member.Push(new s2c_onStartMatch { UserNum = Gathered(map), NeedNum = map.Seats });
        }
        TellOthers(map, entry);
    }

    /// <summary>Ends the waiting for the player and all who wait with him.</summary>
    public void Cancel(Player player)
    {
        if (player.Matching is not { } entry) return;
        // The entry goes first, so that the presence and the numbers sent below no longer include
        // it.
        Free(entry);
        foreach (Player member in entry.Members)
        {
            member.Push(new s2c_onCancelMatch { Uid = player.Uid });
            World.Teams.SetState(member, member.IsOnline ? E_teamUserState.None : E_teamUserState.Offline);
            World.Friends.TellPresence(member);
        }
        TellOthers(entry.Map, entry);
    }

    public override void OnLeave(Player player) => Cancel(player);

    public override void OnTick()
    {
        for (int i = 0; i < _waiting.Count; i++)
        {
            // A start removes entries, so the search begins anew: i becomes 0 after the loop's
            // increment. It ends because each start takes at least one entry out of the list.
            if (TryStart(_waiting[i])) i = -1;
        }
    }

    private bool TryStart(MatchEntry first)
    {
        BattleMap map = first.Map;
        // Entries are compared with the first one only, not with each other. With three seats a
        // side, a waiting pair is followed by a single player, another pair and another single:
        // the first single opens the other side, the second pair fills it to three, and the last
        // single joins the first pair. An entry that fits on neither side is passed over, and a
        // smaller one behind it may still get the seat.
        List<MatchEntry>[] sides = [[first], []];
        foreach (MatchEntry entry in _waiting.Where(entry => entry != first && entry.Map == map && FitsTogether(first, entry)))
        {
            // The emptier side first, so that two who come alone meet as opponents.
            List<MatchEntry>? side = sides.OrderBy(CountPlayers).FirstOrDefault(side => CountPlayers(side) + entry.Members.Length <= map.SeatsOfASide);
            side?.Add(entry);
        }
        bool isFull = sides.Sum(CountPlayers) == map.Seats;
        // Only the waiting time of the first entry counts. When it runs out, the battle starts
        // with seats left empty, unless the settings say to wait for a full one.
        bool isPatienceOver = World.Settings.EmptySeats != EmptySeats.Wait && World.Uptime - first.Since >= World.Settings.PatienceInMatching;
        if (!isFull && !isPatienceOver) return false;
        // Freed before the battle starts, so no member is in the queue and in a battle at once.
        foreach (MatchEntry entry in sides.SelectMany(side => side).ToArray()) Free(entry);
        World.Battles.Start(map, Players(sides[0]), Players(sides[1]));
        return true;
    }

    private static int CountPlayers(List<MatchEntry> side) => side.Sum(entry => entry.Members.Length);

    private static Player[] Players(List<MatchEntry> side) => [.. side.SelectMany(entry => entry.Members)];

    /// <summary>The longer somebody waits, the more his opponents may differ from him.</summary>
    private bool FitsTogether(MatchEntry first, MatchEntry second)
    {
        IReadOnlyCollection<Matchingcupcut> steps = Tables.All<Matchingcupcut>();
        // One step for each full five seconds, held at the last row. With three rows, 4 seconds
        // give row 0, 12 seconds give row 2, and so does a minute.
        int step = Math.Min((int)((World.Uptime - first.Since) / _widerAfter), steps.Count - 1);
        Matchingcupcut limits = steps.ElementAt(step);
        return Math.Abs(first.Trophies - second.Trophies) <= limits.ScoreGap && Math.Abs(RankOf(first) - RankOf(second)) <= limits.DanGap;
    }

    /// <summary>
    /// Takes the last row whose score is not above the entry's average, so the rows must ascend and
    /// the first must not lie above any average, or Last throws.
    /// </summary>
    private int RankOf(MatchEntry entry) => Tables.All<Cupscorematch>().Last(row => row.MatchScore <= entry.Trophies).MatchValue;

    private void Free(MatchEntry entry)
    {
        _waiting.Remove(entry);
        foreach (Player member in entry.Members) member.Matching = null;
    }

    /// <summary>
    /// More may wait than one battle holds, so eight waiting for six seats are told as six. Entries
    /// too far apart in trophies to meet are counted as well.
    /// </summary>
    private int Gathered(BattleMap map) => Math.Min(map.Seats, _waiting.Where(entry => entry.Map == map).Sum(entry => entry.Members.Length));

    /// <summary>
    /// Leaves out one entry, whose members get a message of their own from the caller.
    /// </summary>
    private void TellOthers(BattleMap map, MatchEntry but)
    {
        s2c_onUpdateMatchUserNum news = new() { UserNum = Gathered(map) };
        foreach (Player member in _waiting.Where(entry => entry.Map == map && entry != but).SelectMany(entry => entry.Members)) member.Push(news);
    }
}
