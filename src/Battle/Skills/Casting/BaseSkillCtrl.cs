using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// One skill of one unit. Concrete skills override the steps of the cast; the base keeps its time line,
/// the cool-down, the buffs that a cast brings, and the default search for targets and hit.
/// </summary>
[Skill((int)ESkillType.ENone)]
public partial class BaseSkillCtrl
{
    /// <summary>Result of the skill's last search: whoever needs it longer copies it.</summary>
    protected readonly List<BaseEntity> LstTargets = [];

    protected int logicCoolCastTime;
    protected int logicSkillTotalTime;
    protected int logicSkillAtkTime;
    protected int logicSkillPostRockTime;
    protected bool isCastOut = true;
    protected bool isCastEnd = true;
    protected bool isBreakSkill;

    private readonly Comparison<BaseEntity> _compare;

    public BaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData)
    {
        _compare = Compare;
        Master = entity;
        SkillInfoData = skillInfoData;
        Id = skillInfoData.Id;
        m_nSkillCoolBase = skillInfoData.SkillCooling;
        ReCalCooling();

        DamageType = (EDamageType)skillInfoData.DamageType;
        SkillDamageAdd = skillInfoData.SkillValue;
        SkillDamageRatio = skillInfoData.SkillMultiple;
        SkillClassify = (ESkillClassify)skillInfoData.SkillClassify;
        SkillDistance = skillInfoData.SkillDistance;
        SkillRange = skillInfoData.SkillRange;
        SkillRadius = skillInfoData.SkillRadius;
        BulletNum = skillInfoData.BulletNum;
        BulletSize = skillInfoData.BulletSize;
        BulletTime = skillInfoData.SummonTime;
        BulletSpeed = skillInfoData.BulletSpeed;
        TargetType1 = (ETargetType)skillInfoData.TargetType1;
        IndicatorType = (ESkillIndicatorType)skillInfoData.IndicatorType;
        if (skillInfoData.FlyStartPoint is { Count: > 2 } start) AtkPoint = new SVector3(start[0], start[1], start[2]);
        if (skillInfoData.TargetType2 is not null) TargetPrioritys.AddRange(skillInfoData.TargetType2);

        if (SkillClassify == ESkillClassify.ENormalSkill) Master.EntityView?.SetAtkRange(SkillDistance, false);
        if (skillInfoData.BuffIds is null) return;
        foreach (int id in skillInfoData.BuffIds) AddBuffInfo(FindBuff(id));
    }

    public Skillinfo SkillInfoData { get; }
    public BaseEntity Master { get; }
    public SkillSignalSet SignalSet { get; } = new();

    /// <summary>The buffs that casts and hits bring, in this order.</summary>
    public List<Buffinfo> BuffDataList { get; } = [];

    /// <summary>It works by itself from the moment it is there: it has no button, and nobody may cast it.</summary>
    public bool IsPassive => SkillInfoData.SkillUse == 2;

    /// <summary>Whoever casts it can't strike for a while.</summary>
    public virtual bool TiesHands => false;

    public int Id { get; set; }
    public int SkillDistance { get; set; }
    public int SkillRange { get; set; }
    public int SkillRadius { get; set; }
    public EDamageType DamageType { get; set; }
    public int SkillDamageAdd { get; set; }
    public int SkillDamageRatio { get; set; }
    public ESkillClassify SkillClassify { get; set; }
    public int BulletNum { get; set; }
    public int BulletSize { get; set; }
    public int BulletTime { get; set; }
    public int BulletSpeed { get; set; }

    /// <summary>Where a shot leaves the unit, measured from its middle while it faces forward.</summary>
    public SVector3 AtkPoint { get; set; }

    public ETargetType TargetType1 { get; set; }

    /// <summary>Unit types in the order in which they are preferred.</summary>
    public List<int> TargetPrioritys { get; } = [];

    public int Angle { get; set; }
    public int Range { get; set; }
    public ESkillIndicatorType IndicatorType { get; set; }

    /// <summary>The unit types that the skill reaches, as one mask.</summary>
    public int TargetType2 => MaskOf(TargetPrioritys);

    /// <summary>The order in which targets are sorted: the table's, unless the class has one of its own.</summary>
    protected virtual List<int> TargetOrder => TargetPrioritys;

    public void ChangeIndicatorType(ESkillIndicatorType type)
    {
        IndicatorType = type;
        SignalSet.OnChangeSkillIndicatorTypeSignal.Dispatch(type);
    }

    public void AddBuffInfo(Buffinfo? row)
    {
        if (row is not null) BuffDataList.Add(row);
    }

    public void AddBulletNum(int add) => BulletNum += add;

    /// <summary>The place in the world from which a shot starts.</summary>
    public SVector3 GetRealAtkPos()
    {
        int angle = SVector3.SignedAngle(Master.LogicForward, SVector3.forward, SVector3.up);
        return SVector3.RotateAroundPoint(SVector3.zero, AtkPoint, angle) + Master.LogicPos;
    }

    public override string ToString() =>
        $"Id=[{Id}], SkillDistance=[{SkillDistance}], SkillRange=[{SkillRange}], SkillRadius=[{SkillRadius}], " +
        $"DamageType=[{DamageType}], SkillDamageAdd=[{SkillDamageAdd}], SkillDamageRatio=[{SkillDamageRatio}], " +
        $"SkillClassify=[{SkillClassify}], BulletNum=[{BulletNum}], BulletSize=[{BulletSize}], " +
        $"BulletTime=[{BulletTime}], BulletSpeed=[{BulletSpeed}]";

    protected static int MaskOf(List<int> unitTypes)
    {
        int mask = 0;
        for (int i = 0; i < unitTypes.Count; i++) mask |= unitTypes[i];
        return mask;
    }

    private static Buffinfo? FindBuff(int id)
    {
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(id)?.Clone();
        if (row is null) BDebug.LogError($"[策划]:buff表无此buffId={id}", LogType.UI);
        return row;
    }
}
