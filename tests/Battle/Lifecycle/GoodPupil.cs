/*
 * Turns the current step of the guide into a goal for a scripted hero, either a place to walk to
 * or the nearest living unit to strike, and gives null when nothing fits.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Does what the lesson asks for.</summary>
internal static class GoodPupil
{
    /// <summary>
    /// The arm for slots below 4 has to precede the general one for event 4, which would take them
    /// too.
    /// </summary>
    public static ScriptedGoal? Obey(HeroEntity hero, NoviceGuideGameCore guide) => guide.CurStep switch
    {
        { EventType: 4, SkillSlot: < 4 } => Strike(hero, unit => unit.UnitType == EUnitType.EScarecrow),
        { EventType: 4 } => Strike(hero, unit => unit.TemplateId == 5011),
        { EventType: 1, TargetPos: [int x, int y, int z] } => new ScriptedGoal(new SVector3(x, y, z), 5500),
        { EventType: 2 } => Strike(hero, unit => unit.UnitType == EUnitType.EScarecrow),
        { EventType: 5 } step => Strike(hero, unit => unit.TemplateId == step.TemplateId),
        _ => null,
    };

    private static ScriptedGoal? Strike(HeroEntity hero, Func<BaseEntity, bool> isMeant)
    {
        // MinBy gives null for an empty selection, so there is no goal while no fitting unit
        // lives.
        BaseEntity? target = BattleScene.instance.AllEntitys.Where(unit => !unit.IsDie && isMeant(unit))
            .MinBy(unit => (unit.LogicPos - hero.LogicPos).sqrMagnitudeXz);
        return target is null ? null : new ScriptedGoal(target.LogicPos, 4500, target);
    }
}
