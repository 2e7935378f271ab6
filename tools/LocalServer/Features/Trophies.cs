/*
 * Changes trophies after battles, hands out the rewards on their road and moves players between
 * seasons. Change works out a battle's result and leaves it to Set, which stores the score and
 * tells client, profile and friends. CheckSeason compares the account's season with the one that
 * World.Today gives. It then begins a new season, goes on with the one put aside in
 * Account.OtherSeason, or only corrects the number.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.I_mailInfo.Types;

namespace Valley.Servers;

/// <summary>Trophies, their road of rewards, and the seasons after which they fall.</summary>
internal sealed class Trophies(World world) : Feature(world)
{
    private const int SeasonDays = 60;

    public s2c_info_role_getCupReward TakeReward(Player player, c2s_info_role_getCupReward request)
    {
        Cupreward reward = Tables.Get<Cupreward>(request.Id);
        Refusal.If(player.Role.Score < reward.Cuprewardscore, Code.ConditionNotMet);
        Flags.Take(player.Role.SeasonAward, reward.Id);
        if (reward.RewardItem != 0) World.Belongings.Give(player, reward.RewardItem, reward.RewardNum);
        // Except drops skills that he has already, and ToArray finishes reading the list before
        // Add changes it.
        player.Role.UnlockedSkill.Add(reward.RewardSkill.Except(player.Role.UnlockedSkill).ToArray());
        return new s2c_info_role_getCupReward();
    }

    /// <summary>What a battle brings or costs, never more than there is.</summary>
    public int Change(Player player, bool hasWon, bool isBest, bool isDuel)
    {
        const int PartOfADuel = 4;
        Cupscore row = RankOf(player.Role.Score);
        // The row's value is added even after a defeat, so LoseCup has to be negative to cost
        // anything.
        int change = (hasWon ? row.WinCup : row.LoseCup) + (isBest ? row.MvpCup : 0);
        // The bonus is divided too, and the rest is cut off: 30 + 5 gives 8 in a duel, and -10
        // gives -2.
        if (isDuel) change /= PartOfADuel;
        // With 3 trophies a loss of 8 becomes -3, and the caller gets the -3 that was really
        // applied.
        change = Math.Max(change, -player.Role.Score);
        Set(player, player.Role.Score + change);
        return change;
    }

    public void Set(Player player, int trophies)
    {
        player.Role.Score = Math.Max(trophies, 0);
        // Must be done before UnlockShows, which reads MaxScore.
        player.Role.MaxScore = player.Role.WinInfo.MaxScore = Math.Max(player.Role.MaxScore, player.Role.Score);
        player.Push(new s2c_onWinInfo { Score = player.Role.Score, WinInfo = player.Role.WinInfo.Clone(), MaxScore = player.Role.MaxScore }, "trophies");
        World.Profile.UnlockShows(player);
        World.Friends.Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.Score1, Score = player.Role.Score });
    }

    /// <summary>
    /// What belongs to a season begins anew with it; a new player joins the one that runs. A clock that was wrong has ended
    /// nothing: once it is right, the season goes on as it was left.
    /// </summary>
    public void CheckSeason(Player player)
    {
        // Days 0 to 59 are season 1, and day 60 begins season 2.
        int season = World.Today / SeasonDays + 1, last = player.Account.Season;
        if (last == season) return;
        // Pass stays null unless PutAside fills it. That later shows that the player's state was
        // never exchanged, so there is nothing to bring back.
        SeasonState left = new() { Season = last, FirstDay = player.Account.FirstDay };
        SeasonState? known = player.Account.OtherSeason is { } other && other.Season == season ? other : null;
        // Say the clock jumps from season 5 to 9: 5 is put aside and 9 begins. Back in 5, its
        // state is found here and 9 is put aside instead. If the clock falls from 5 to 3, neither
        // branch runs and the player keeps what he has.
        if (known is { Pass: not null })
        {
            PutAside(player.Role, left);
            GoOn(player.Role, known);
        }
        else if (known is null && last < season)
        {
            PutAside(player.Role, left);
            Begin(player);
        }
        // Else the clock is behind, or was it until now: he has taken all along.
        if (known is not null) player.Account.FirstDay = known.FirstDay;
        (player.Account.Season, player.Account.OtherSeason) = (season, left);
        player.Role.SeasonEndTime = World.Midnight(season * SeasonDays);
    }

    private static void PutAside(roleInfo role, SeasonState season)
    {
        (season.Score, season.Pass) = (role.Score, role.MinerInfo);
        // The flags are copied, so clearing the role's own list afterwards leaves the saved ones
        // whole.
        season.Award.Add(role.SeasonAward);
    }

    private static void GoOn(roleInfo role, SeasonState season)
    {
        (role.Score, role.MinerInfo) = (Math.Max(role.Score, season.Score), season.Pass);
        role.SeasonAward.Clear();
        role.SeasonAward.Add(season.Award);
    }

    private void Begin(Player player)
    {
        // A season of 0 means a new player, who has nothing to end. EndSeason needs the old
        // number, which CheckSeason replaces only after this.
        if (player.Account.Season != 0) EndSeason(player);
        player.Role.SeasonAward.Clear();
        player.Role.SeasonAward.Add(Flags.Words(Tables.All<Cupreward>().Max(row => row.Id)));
        World.Pass.StartSeason(player);
    }

    /// <summary>
    /// The rows must be sorted by rising RankScore, beginning at 0 or below: with 0, 100 and 200, a
    /// score of 150 finds the row for 100.
    /// </summary>
    private Cupscore RankOf(int score) => Tables.All<Cupscore>().Last(row => row.RankScore <= score);

    private void EndSeason(Player player)
    {
        Cupscore rank = RankOf(player.Role.Score);
        I_cfg_language topic = new() { Chinese = "赛季奖励", English = "Season reward" };
        // The text quotes the old score, so it is put together before the score falls at the end.
        I_cfg_language content = new()
        {
            Chinese = $"上个赛季你以{player.Role.Score}奖杯收官。新赛季从{rank.RemainScore}奖杯开始。",
            English = $"You ended the season with {player.Role.Score} trophies. The new one begins with {rank.RemainScore}.",
        };
        // RewardedSeason keeps a season from paying twice when a wrong clock has ended it before
        // and it later ends again.
        bool isRewarded = rank.CupRewardScore > 0 && player.Account.RewardedSeason != player.Account.Season;
        if (isRewarded) World.Mailbox.Send(player, topic, content, new I_item { Id = Goods.Diamonds, Num = rank.CupRewardScore });
        else World.Mailbox.Send(player, topic, content);
        (player.Role.Score, player.Account.RewardedSeason) = (rank.RemainScore, player.Account.Season);
    }
}
