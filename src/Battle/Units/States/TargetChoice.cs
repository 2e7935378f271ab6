namespace Valley.Battle;

/// <summary>How units pick one of those that a search found. Of equals, the one found first wins.</summary>
internal static class TargetChoice
{
    /// <summary>The unit that the attack prefers.</summary>
    public static BaseEntity? GetBest(BaseSkillCtrl attack, List<BaseEntity> found)
    {
        BaseEntity? best = null;
        foreach (BaseEntity unit in found)
        {
            if (best is null || attack.Compare(unit, best) < 0) best = unit;
        }

        return best;
    }

    /// <summary>The current target while the attack still reaches it, else the one that the attack prefers.</summary>
    public static BaseEntity? KeepOrChange(BaseSkillCtrl attack, BaseEntity? current)
    {
        List<BaseEntity> found = attack.FindTargets(0, 0);
        return current is not null && found.Contains(current) ? current : GetBest(attack, found);
    }

    /// <summary>The nearest enemy whom the unit notices.</summary>
    public static BaseEntity? FindNearest(BaseEntity unit)
    {
        BaseEntity? nearest = null;
        long best = 0;
        foreach (BaseEntity enemy in unit.UnitSkill.FindTargets())
        {
            long distance = (enemy.LogicPos - unit.LogicPos).sqrMagnitudeXz;
            if (nearest is not null && distance >= best) continue;

            nearest = enemy;
            best = distance;
        }

        return nearest;
    }
}
