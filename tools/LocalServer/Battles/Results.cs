/*
 * Turns the reports of the clients at the end of a battle into one result, and pays, counts and
 * records it for the people who played. Complete is the way in: Agree picks the report to go by,
 * Reward fills in the gains of one person, and Keep files the finished result in his account. All
 * of them work on one shared result object, so every entry must be complete before it is kept or
 * pushed. The entries follow the order of the seats, and the rewards rely on that.
 */
using CsMsg;
using Google.Protobuf.Collections;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>What a battle brings to its players.</summary>
internal sealed class Results(World world) : Feature(world)
{
    /// <summary>
    /// Battles that an account remembers; the oldest makes room for a newer one.
    /// </summary>
    private const int MostKept = 20;

    /// <summary>Seconds after which a battle that a side gives up has been as much of a fight as any other.</summary>
    private const int FightLength = 300, DuelLength = 60;

    /// <summary>First the new totals, from which the result screen takes off the gains, then the record.</summary>
    public c2s_info_game_gameOver Complete(BattleRoom room)
    {
        // A clone, because the agreed report still belongs to a seat and is changed below.
        c2s_info_game_gameOver result = Agree(room).Clone();
        (result.MapIdChild, result.StartTime, result.EndTime) = (Tables.Get<Copy>(room.Map.Id).IdChild, room.StartTime, Now);
        // Copied out before the list is emptied, so that the entries can be looked up by Uid while
        // it is built anew.
        c2s_info_game_gameOver.Types.I_gameOverUserInfo[] told = [.. result.UserArr];
        result.UserArr.Clear();
        // Exactly one entry for each seat, in seat order. A seat that the report leaves out gets
        // an entry with zero counts, and an entry whose Uid has no seat drops out. The player info
        // comes from the server's seat, not from the report, so camp and hero are those the battle
        // began with.
        foreach (Seat seat in room.Seats)
        {
            c2s_info_game_gameOver.Types.I_gameOverUserInfo user = Array.Find(told, user => user.Uid == seat.Uid) ?? new() { Uid = seat.Uid };
            result.UserArr.Add(user);
            user.PlayerInfo = seat.Info;
        }
        // The pairs fit only because the list has just been rebuilt in seat order. Filled seats,
        // and those whose person has left for good, get no reward.
        foreach ((Seat seat, c2s_info_game_gameOver.Types.I_gameOverUserInfo user) in room.Seats.Zip(result.UserArr))
            if (seat.Person is { } player) World.Apart(() => Reward(player, room, result, user));
        // A loop of its own: the result shows everybody's gains, so all rewards must be in it
        // before the first person receives it.
        foreach (Seat seat in room.Persons)
        {
            Keep(seat.Person!, result);
            seat.Person!.Push(result);
        }
        // The kept records hold this same object, so a change to it from here on would show in the
        // history of every player.
        return result;
    }

    /// <summary>
    /// All clients have seen the same battle. After a surrender, and in a duel, they only agree on who has won. Should they not,
    /// no single one decides for the others.
    /// </summary>
    private static c2s_info_game_gameOver Agree(BattleRoom room)
    {
        // Seats without a report drop out here. At least one must have reported, or there is
        // nothing to choose from.
        c2s_info_game_gameOver[] reports = [.. room.Seats.Select(seat => seat.Report).OfType<c2s_info_game_gameOver>()];
        // The winner is settled first, then the details among those who name him. With two equal
        // reports for blue and three differing ones for red, red wins by three to two, and the
        // first of the three is taken; counting whole reports at once would have chosen blue.
        // Messages compare by value, so equal reports fall into one group.
        c2s_info_game_gameOver agreed = MostFrequent(MostFrequent(reports, report => report.WinCamp), report => report).First();
        bool isStrict = !room.Map.IsDuel && room.Votes.Loser is null;
        foreach (c2s_info_game_gameOver other in reports)
        {
            // A difference is only logged; the agreed report stands all the same.
            if (isStrict ? !other.Equals(agreed) : other.WinCamp != agreed.WinCamp) Log.Error($"Clients have seen different battles: {agreed} and {other}");
        }
        return agreed;
    }

    /// <summary>Of equals the first.</summary>
    private static IEnumerable<T> MostFrequent<T, TKey>(IEnumerable<T> all, Func<T, TKey> key) => all.GroupBy(key).MaxBy(group => group.Count())!;

    /// <summary>
    /// The newest comes first, and its id is one above that of the last, so ids go on rising when
    /// old records fall out. With ids 20 to 1 in the list, the next battle gets 21 and the record
    /// with id 1 is removed.
    /// </summary>
    private static void Keep(Player player, c2s_info_game_gameOver result)
    {
        RepeatedField<s2c_info_main_getGameRecordList.Types.record_simple> battles = player.Account.Battles;
        int id = battles.Count == 0 ? 1 : battles[0].Id + 1;
        battles.Insert(0, new s2c_info_main_getGameRecordList.Types.record_simple { Id = id, Info = result, CreateTime = result.EndTime });
        if (battles.Count > MostKept) battles.RemoveAt(MostKept);
        player.IsChanged = true;
    }

    public s2c_info_main_getGameRecordList List(Player player, c2s_info_main_getGameRecordList request) => new() { List = { player.Account.Battles } };

    /// <summary>
    /// Writes the gains into the entry and books them to the player's account as well. It needs
    /// PlayerInfo to be set already, since camp and hero are read from it.
    /// </summary>
    private void Reward(Player player, BattleRoom room, c2s_info_game_gameOver result, c2s_info_game_gameOver.Types.I_gameOverUserInfo user)
    {
        bool hasWon = user.PlayerInfo.Camp == result.WinCamp, isBest = result.MvpUid == user.Uid;
        // The last digit tells a win from a defeat: map 3 gives 31 for a win and 32 for a loss.
        int source = room.Map.Id * 10 + (hasWon ? 1 : 2);
        user.GoldCount = PartOf(room, World.Chests.DrawGold(player, source));
        CountWins(player.Role.WinInfo, room.Map, hasWon, isBest, user);
        // The score is the one gain that a surrender does not shorten.
        user.AddScore = World.Trophies.Change(player, hasWon, isBest, room.Map.IsDuel);
        (user.AddMinerExp, user.AddHeroExp) = (hasWon, room.Map.IsDuel) switch
        {
            (true, false) => (20, 30),
            (false, false) => (15, 20),
            (true, true) => (10, 15),
            (false, true) => (6, 8),
        };
        (user.AddMinerExp, user.AddHeroExp) = (PartOf(room, user.AddMinerExp), PartOf(room, user.AddHeroExp));
        World.Wallet.Earn(player, Currency.Gold, user.GoldCount);
        World.Pass.AddExperience(player, user.AddMinerExp);
        // A hero that the player doesn't own gets no experience; the rest is booked regardless.
        if (Heroes.Find(player, user.PlayerInfo.HeroId) is { } hero)
        {
            hero.Exp += user.AddHeroExp;
            player.Push(new s2c_onGetHeroExp { HeroId = hero.HeroId, Exp = hero.Exp });
        }
        CountDeeds(player, room, result, user, hasWon, isBest);
    }

    /// <summary>Nobody earns by giving up again and again.</summary>
    private int PartOf(BattleRoom room, int gain)
    {
        // Without a surrender the gain is whole, however short the battle was.
        if (room.Votes.Loser is null) return gain;
        // Time is counted in frames, not by the clock: 3000 frames of 50 ms are 150 s.
        int length = room.Map.IsDuel ? DuelLength : FightLength, fought = room.Frames.Count * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        // Applies to winners and losers alike. Half of a full fight turns 20 into 20 * 150 / 300 =
        // 10. Multiplying comes first, as 150 / 300 alone would be 0 in whole numbers; fractions
        // are cut off, so 15 for half a duel becomes 7.
        return gain * Math.Min(fought, length) / length;
    }

    /// <summary>
    /// Wins stand at index 0 and defeats at index 1, and both places must exist already. Best
    /// player and multiple kills are counted together for both kinds of map.
    /// </summary>
    private static void CountWins(roleInfo.Types.IroleWinInfo info, BattleMap map, bool hasWon, bool isBest, c2s_info_game_gameOver.Types.I_gameOverUserInfo user)
    {
        RepeatedField<int> counts = map.IsDuel ? info.MapPk : info.MapMain;
        counts[hasWon ? 0 : 1]++;
        if (isBest) info.Mvp++;
        info.Kill2 += user.Kill2;
        info.Kill3 += user.Kill3;
    }

    /// <summary>
    /// Feeds the deeds that tasks count. What stands before the check for a win counts for losers
    /// too.
    /// </summary>
    private void CountDeeds(Player player, BattleRoom room, c2s_info_game_gameOver result, c2s_info_game_gameOver.Types.I_gameOverUserInfo user, bool hasWon, bool isBest)
    {
        Deeds deeds = World.Deeds;
        deeds.Count(player, Deed.Battle);
        deeds.Count(player, Deed.BattleWithHero, subject: user.PlayerInfo.HeroId);
        deeds.Count(player, Deed.BattleWithPet, subject: user.PlayerInfo.PetId);
        deeds.Count(player, Deed.HeroDefeated, user.Kill);
        // Several bring down a tower, and only one has the last blow.
        deeds.Count(player, Deed.TowerDestroyed, result.UserArr.Where(one => one.PlayerInfo.Camp == user.PlayerInfo.Camp).Sum(one => one.TowersCount));
        deeds.Count(player, Deed.DoubleKill, user.Kill2);
        deeds.Count(player, Deed.TripleKill, user.Kill3);
        deeds.Count(player, Deed.CaptureTaken, user.PlayerInfo.Camp == (int)ECamp.EBlue ? result.ControlCamp1 : result.ControlCamp2);
        // The team as it is when the battle ends; without one the comparison is false.
        bool isInTeam = player.Team?.Members.Count > 1;
        if (isInTeam) deeds.Count(player, Deed.BattleInTeam);
        if (room.Map.IsDuel) deeds.Count(player, Deed.BattleOnSecondMap);
        if (isBest) deeds.Count(player, Deed.BestPlayer);
        if (!hasWon) return;
        deeds.Count(player, Deed.Win);
        deeds.Count(player, room.Map.IsDuel ? Deed.WinOnSecondMap : Deed.WinOnFirstMap);
        deeds.Count(player, Deed.WinWithClass, subject: Tables.Get<Hero>(user.PlayerInfo.HeroId).Occupation);
        if (isInTeam) deeds.Count(player, Deed.WinInTeam);
    }
}
