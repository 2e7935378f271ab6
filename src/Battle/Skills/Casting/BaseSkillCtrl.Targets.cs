namespace Valley.Battle;

/// <summary>Whom the skill reaches, in which order, and where it aims by itself.</summary>
public partial class BaseSkillCtrl
{
    private readonly List<BaseEntity> _taken = [];

    /// <summary>The units inside the skill's shape for this aim, best first.</summary>
    public virtual List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        bool needsSight = SkillInfoData.TargetedSpell >= 1;
        int mask = TargetType2;
        SVector3 aim = AimDirection(angle);
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            if (!IsCandidate(unit, mask) || !IsInShape(unit, aim, range)) continue;
            if (needsSight && LstTargets.Count == 0 && !Master.Sees(unit)) continue;
            LstTargets.Add(unit);
        }
        SortTargets();
        return LstTargets;
    }

    /// <summary>The targets of the running cast in a list of the skill's own, which further searches leave alone.</summary>
    protected List<BaseEntity> TakeTargets()
    {
        _taken.Clear();
        _taken.AddRange(FindTargets(Angle, Range));
        return _taken;
    }

    /// <summary>The living targets within the skill's circle around a place, best first.</summary>
    protected List<BaseEntity> TakeTargetsAround(SVector3 middle)
    {
        FindAround(middle, _taken);
        StableSort.Sort(_taken, _compare);
        return _taken;
    }

    /// <summary>The same, in the order of the scene.</summary>
    protected void FindAround(SVector3 middle, List<BaseEntity> found)
    {
        found.Clear();
        int mask = TargetType2;
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(middle, SkillRadius))
            if (IsCandidate(unit, mask))
                found.Add(unit);
    }

    /// <summary>The current attack target first, then the preferred unit types, then the nearest.</summary>
    public int Compare(BaseEntity a, BaseEntity b)
    {
        if (a == b) return 0;
        if (a == Master.TargetEntity) return -1;
        if (b == Master.TargetEntity) return 1;
        int order = TargetOrder.IndexOf((int)a.UnitType) - TargetOrder.IndexOf((int)b.UnitType);
        if (order != 0) return order;
        return (a.LogicPos - Master.LogicPos).sqrMagnitude.CompareTo((b.LogicPos - Master.LogicPos).sqrMagnitude);
    }

    /// <summary>Aims at the best target in reach, for the skill button. The button limits a distance above 1000.</summary>
    public virtual bool IntelligentCasting(out int angle, out int mag)
    {
        angle = mag = 0;
        FindAimTargets();
        if (LstTargets.Count == 0) return false;
        SortTargets();
        SVector3 way = LstTargets[0].LogicPos - Master.LogicPos;
        angle = SVector3.SignedAngle(Master.BornForward, way.normalizedXz, SVector3.up);
        if (SkillDistance >= 1) mag = CMath.Div(way.magnitudeXz * 1000, SkillDistance);
        return true;
    }

    protected void SortTargets() => StableSort.Sort(LstTargets, _compare);

    /// <summary>
    /// The units of these types within the skill's circle around the caster, dead ones too: the other camps, and its own
    /// with the caster itself.
    /// </summary>
    protected void SplitUnitsAround(List<BaseEntity> others, List<BaseEntity> own, int mask)
    {
        others.Clear();
        own.Clear();
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (unit.IsOneOf(mask) && unit.Overlaps(Master.LogicPos, SkillRadius))
                (unit.Camp == Master.Camp ? own : others).Add(unit);
    }

    /// <summary>Whether the skill may reach the unit at all.</summary>
    protected bool IsCandidate(BaseEntity? unit, int mask) =>
        unit is { IsDie: false } && BattleScene.HasTargetType(TargetType1, unit, Master) && unit.IsOneOf(mask);

    private bool IsInShape(BaseEntity unit, SVector3 aim, int range)
    {
        SVector3 from = Master.LogicPos;
        switch ((ESkillIndicatorType)SkillInfoData.IndicatorType)
        {
            case ESkillIndicatorType.ELine:
                return CPhysics.CheckRectangleAndCircle(from + aim * SkillDistance / 2000, aim, BulletSize / 2, SkillDistance / 2,
                    unit.LogicPos, unit.Radius);
            case ESkillIndicatorType.ESector:
                SVector3 forward = SkillClassify == ESkillClassify.ENormalSkill ? Master.LogicForward : aim;
                return CPhysics.CheckCircleAndSector(unit.LogicPos, unit.Radius, from, forward, SkillDistance, SkillRange);
            case ESkillIndicatorType.EInnerCircleRange:
                return unit.Overlaps(AimPoint(aim, range), SkillRadius);
            case ESkillIndicatorType.ECircle:
                return unit.Overlaps(from, SkillRadius);
            default:
                return true;
        }
    }

    private void FindAimTargets()
    {
        LstTargets.Clear();
        ESkillIndicatorType shape = (ESkillIndicatorType)SkillInfoData.IndicatorType;
        if (shape is < ESkillIndicatorType.ELine or ESkillIndicatorType.ECircle) return;
        int mask = TargetType2;
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (unit != Master && IsCandidate(unit, mask) && IsInReach(unit, shape) && Master.Sees(unit))
                LstTargets.Add(unit);
    }

    private bool IsInReach(BaseEntity unit, ESkillIndicatorType shape) => shape switch
    {
        ESkillIndicatorType.ELine or ESkillIndicatorType.ESector => unit.Overlaps(Master.LogicPos, SkillDistance),
        ESkillIndicatorType.EInnerCircleRange => unit.Overlaps(Master.LogicPos, SkillDistance + SkillRadius),
        _ => true,
    };
}
