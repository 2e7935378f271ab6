using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What all basic attacks share: whom they see as an enemy, and that they go for the first one. Heroes choose otherwise.</summary>
public abstract class AttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : BaseSkillCtrl(entity, skillInfoData)
{
    /// <summary>The unit types that the attack may choose, as one mask.</summary>
    public int TargetType => MaskOf(TargetOrder);

    protected BaseEntity? mainTarget { get; private set; }

    public override void CastSpellSkill()
    {
        List<BaseEntity> found = FindTargets(0, 0);
        if (found.Count == 0)
        {
            CastEnd();
            return;
        }
        mainTarget = found[0];
        TurnTo(mainTarget);
    }

    /// <summary>Buildings don't turn.</summary>
    protected virtual void TurnTo(BaseEntity target) { }

    /// <summary>Leaves the found enemies in the list, in the order in which they were made.</summary>
    protected void FindEnemiesInReach()
    {
        LstTargets.Clear();
        int mask = TargetType;
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Master.LogicPos, SkillInfoData.SkillDistance))
            if (unit.Camp != Master.Camp && unit.IsOneOf(mask))
                LstTargets.Add(unit);
    }

    protected void KeepSeenTargets()
    {
        for (int i = LstTargets.Count - 1; i >= 0; i--)
            if (!Master.Sees(LstTargets[i]))
                LstTargets.RemoveAt(i);
    }

    /// <summary>Leaves one unit: of the type that stands first, or last, in the order; then the nearest; then the eldest.</summary>
    protected void KeepBestTarget(bool prefersLast)
    {
        if (LstTargets.Count < 2) return;
        BaseEntity best = LstTargets[0];
        for (int i = 1; i < LstTargets.Count; i++)
        {
            BaseEntity unit = LstTargets[i];
            int places = TargetOrder.IndexOf((int)best.UnitType) - TargetOrder.IndexOf((int)unit.UnitType);
            if (prefersLast) places = -places;
            if (places > 0 || (places == 0 && DistanceTo(unit) < DistanceTo(best))) best = unit;
        }
        LstTargets.Clear();
        LstTargets.Add(best);
    }

    private int DistanceTo(BaseEntity unit) => (unit.LogicPos - Master.LogicPos).magnitudeXz;
}
