/*
 * Turns the death of a hero into credit, streaks and broadcast words. OnDeath2 picks the hero who
 * gets the kill, updates his BattleHeroData and lets WordsFor choose the words; OnDeath22 then
 * books the death and, once the victim's whole camp is down, sends Ace as a further broadcast.
 * Both rely on the records that EnterFinish creates and on the last hurt that OnBeHurt stamps.
 */
namespace Valley.Battle;

/// <summary>Who gets a kill, and which words are said over it.</summary>
public sealed partial class BattleInfoGameCore
{
    /// <summary>Kills no further apart than this make a double or triple kill.</summary>
    private const int BetweenKillsOfARow = 5000;

    /// <summary>So long a hero keeps the right to a kill that a tower or monster finishes.</summary>
    private const int CountsAsHurt = 4000;

    /// <summary>The kill comes first: its words ask for the streak that the death ends.</summary>
    private void OnHeroDeath(BaseEntity dead, BaseEntity? killer)
    {
        OnDeath2(dead, killer);
        OnDeath22(dead, killer);
    }

    private void OnDeath2(BaseEntity dead, BaseEntity? killer)
    {
        if (killer is null || killer.UnitType == EUnitType.ENatual || killer == dead)
        {
            // Nobody is credited here, so no kill count moves and first blood stays open.
            Broadcast(EKillBroadcastType.Defeat, null, dead);
            return;
        }

        if (GetBattleHeroData(dead.EntityId) is not { } deadData) return;
        BaseEntity? credited = MasterOf(killer);
        // A killer that leads to no hero hands the kill to the last hero who hurt the victim. Hurt
        // at 10000 and finished by a tower at 13000, it is that hero's; at 15000 it is nobody's
        // and the tower is named.
        if (credited is not HeroEntity) credited = LastHeroWhoHurt(deadData);
        if (credited is null || GetBattleHeroData(credited.EntityId) is not { } data)
        {
            Broadcast(EKillBroadcastType.Defeat, killer.IsBuilding ? killer : null, dead);
            return;
        }

        // The counts and the time go in before WordsFor runs, because it reads them with this kill
        // included.
        data.ContinuousKillCount++;
        data.KillCount++;
        data.KillTimeList.Add(FrameSyncSys.time);
        Broadcast(WordsFor(data, deadData), credited, dead);
    }

    private EKillBroadcastType WordsFor(BattleHeroData killer, BattleHeroData dead)
    {
        if (!_isFirstKill)
        {
            _isFirstKill = true;
            _firstKillerServerId = killer.ServerId;
            return EKillBroadcastType.FirstBlood;
        }

        int quickGaps = CountQuickGaps(killer.KillTimeList);
        // Two short gaps are enough when the hero has exactly three kills in all; with more kills
        // it takes three. Kills at 0, 4000 and 8000 end in a triple, while 0, 20000, 23000 and
        // 26000 still give a double.
        if (quickGaps >= 3 || (quickGaps == 2 && killer.KillTimeList.Count == 3))
        {
            killer.TripleKillCount++;
            return EKillBroadcastType.TripleKill;
        }

        if (quickGaps >= 1)
        {
            killer.DoubleKillCount++;
            return EKillBroadcastType.DoubleKill;
        }

        return StreakWords(killer, dead);
    }

    private static EKillBroadcastType StreakWords(BattleHeroData killer, BattleHeroData dead)
    {
        switch (killer.ContinuousKillCount)
        {
            case <= 1:
                return dead.ContinuousKillCount > 1 ? EKillBroadcastType.ShutDown : EKillBroadcastType.Defeat;
            case 2:
                return EKillBroadcastType.KillingSpree;
            case 3:
                return EKillBroadcastType.Rampage;
            case 4:
                return EKillBroadcastType.Dominating;
            case 5:
                return EKillBroadcastType.GodLike;
            default:
                // Quick kills return earlier in WordsFor, so a sixth kill soon after the fifth
                // raises the double or triple count instead of this one.
                killer.SuperGodCount++;
                return EKillBroadcastType.Legendary;
        }
    }

    /// <summary>How many of the newest gaps between kills are short, without a long one in between.</summary>
    private static int CountQuickGaps(List<int> times)
    {
        int gaps = 0;
        // Walks back from the newest kill and stops at the first long gap: 0, 9000, 12000, 17000
        // gives 2, as a gap of exactly 5000 still counts.
        for (int i = times.Count - 1; i > 0 && times[i] - times[i - 1] <= BetweenKillsOfARow; i--) gaps++;
        return gaps;
    }

    private void OnDeath22(BaseEntity dead, BaseEntity? killer)
    {
        if (GetBattleHeroData(dead.EntityId) is not { } data) return;
        data.DieCount++;
        data.ContinuousKillCount = 0;

        BattleCamp? camp = BattleScene.instance.GetBattleCamp(dead.Camp);
        // The victim must already report IsDie when the signal comes, or he would count as a
        // survivor and no Ace would follow.
        if (camp is null || camp.HeroEntities.Exists(static hero => !hero.IsDie)) return;
        Broadcast(EKillBroadcastType.Ace, KillerOfTheLast(data, killer), dead);
    }

    private static BaseEntity? KillerOfTheLast(BattleHeroData dead, BaseEntity? killer)
    {
        if (killer is null) return null;
        killer = MasterOf(killer);
        if (killer is not HeroEntity) killer = LastHeroWhoHurt(dead) ?? killer;
        // A tower may be named for an Ace, but monsters, guards and natural causes leave it
        // without a killer.
        return killer?.UnitType is EUnitType.EWild or EUnitType.ENatual or EUnitType.EGuard ? null : killer;
    }

    private static BaseEntity? LastHeroWhoHurt(BattleHeroData dead) => dead.WasHurtWithin(CountsAsHurt, FrameSyncSys.time)
        ? BattleScene.instance.GetEntityById(dead.LastBeHurtEntityId)
        : null;

    private static void Broadcast(EKillBroadcastType type, BaseEntity? killer, BaseEntity dead) =>
        BattleScene.instance.SignalSet.OneKillOtherSignal.Dispatch(type, killer, dead);
}
