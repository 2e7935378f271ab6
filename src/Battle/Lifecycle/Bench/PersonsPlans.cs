/*
 * Chooses the next goal of a scripted hero in a fixed order: healing when hurt, then a rival in
 * sight, then the plan he drew earlier. The plan and its end are kept between calls, while the
 * target is sought anew each time.
 */
namespace Valley.Battle;

/// <summary>
/// What a person is up to: he goes his own ways without asking who comes along, attacks whomever he sees, and goes home late.
/// </summary>
internal sealed class PersonsPlans(SeededRandom random, int nerve)
{
    private const int ShortestPlan = 6000;
    private const int LongestPlan = 20000;
    private const int InSight = 12000;
    private const int Healed = 600;
    private const int AtThing = 2500;
    private const int AtBase = 4000;

    private int _plan;
    private int _until;
    private bool _isHurt;

    public ScriptedGoal? Choose(HeroEntity hero)
    {
        if (ScriptedView.Of(hero) is not { } view) return null;
        // Two thresholds keep him from wavering: with a nerve of 200 he is hurt below 200 and
        // stays so until he has 600 again.
        _isHurt = view.Life < (_isHurt ? Healed : nerve);
        if (_isHurt) return ScriptedGoals.FetchRemedy(view) ?? new ScriptedGoal(hero.BornPos, AtThing, IsHurried: true);
        if (view.FindNearest(EUnitType.EHero, InSight) is { } rival) return Go(rival);

        if (FrameSyncSys.time >= _until) (_plan, _until) = (random.Next(0, 10), FrameSyncSys.time + random.Next(ShortestPlan, LongestPlan));
        // Of ten equal draws four go to guards, two to wild units, three to towers and one to a
        // friend. Without a wild unit or living friend the goal is null.
        return _plan switch
        {
            < 4 => Go(view.FindNearest(EUnitType.EGuard)) ?? new ScriptedGoal(BattleScene.instance.FindMachine()!.LogicPos, AtThing),
            < 6 => Go(view.FindNearest(EUnitType.EWild)),
            < 9 => Go(view.FindNearest(EUnitType.ETower) ?? view.Enemy.MainTowerEntity),
            _ => Go(view.Own.HeroEntities.Find(friend => friend != hero && !friend.IsDie)),
        };
    }

    private static ScriptedGoal? Go(BaseEntity? unit) => unit is null ? null : new ScriptedGoal(unit.LogicPos, unit.UnitType == EUnitType.EBase ? AtBase : AtThing, unit);
}
