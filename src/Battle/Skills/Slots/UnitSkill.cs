using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The skills of one unit: five slots, the casts that wait, and for heroes the offers at each level.</summary>
public sealed partial class UnitSkill
{
    public const int SlotCount = 5;

    /// <summary>The slot of the battle skill that a hero picks on the way.</summary>
    public const int BattleSkillSlot = 3;

    public const int TurretSlot = 4;

    private readonly BaseSkillCtrl?[] _skills = new BaseSkillCtrl?[SlotCount];
    private readonly List<ActiveSkillData> _castSkills = [];
    private readonly Action _castEnd;

    /// <summary>Result of the unit's last `FindTargets`.</summary>
    private readonly List<BaseEntity> _detectedTargets = [];

    public UnitSkill(BaseEntity entity)
    {
        Master = entity;
        _castEnd = CastEnd;
        _passives = new PassiveOffer(this);
        _battleSkills = new BattleSkillOffer(this, _passives);
        _reinforcements = new ReinforcementOffer(this);
        _offers = [_battleSkills, _reinforcements, _passives];
        if (entity.UnitType == EUnitType.EHero) entity.SignalSet.OnLevelUpSignal.AddListener(OnLevelUp);
    }

    public BaseEntity Master { get; }

    /// <summary>The skill whose cast runs.</summary>
    public BaseSkillCtrl? CurSkill { get; private set; }

    public BaseSkillCtrl? GetSkill(int index) => index is >= 0 and < SlotCount ? _skills[index] : null;

    public BaseSkillCtrl? GetSkillById(int skillId)
    {
        foreach (BaseSkillCtrl? skill in _skills)
            if (skill?.Id == skillId)
                return skill;
        return null;
    }

    /// <summary>A slot keeps its first skill.</summary>
    public void AddSkill(int index, BaseSkillCtrl? skill)
    {
        if (skill is null || _skills[index] is not null) return;
        if (index == BattleSkillSlot) Master.SignalSet.OnLearnBattleSkillSignal.Dispatch(skill);
        _skills[index] = skill;
        skill.Init();
    }

    public bool CanCastSkill(int index, int angle, int range) =>
        GetSkill(index) is { IsPassive: false } skill && !IsWaiting(skill) && skill.CanCastSkill(angle, range);

    /// <summary>Asks for a cast. It starts at once when none runs, else as soon as the running one may be broken.</summary>
    public void CastSkill(int index, int angle, int range)
    {
        if (!CanCastSkill(index, angle, range)) return;
        if (Master.GetCurrentState() != EFsmStateType.Skill && !Master.ChangeState(EFsmStateType.Skill, false)) return;
        ActiveSkillData request = CObjectPool<ActiveSkillData>.instance.GetObject();
        request.ActiveSkill = _skills[index];
        request.Arg1 = angle;
        request.Arg2 = range;
        _castSkills.Add(request);
        if (CurSkill is null) NextCastSkill();
    }

    public bool CanBreakSkill() => _castSkills.Count == 0 && (CurSkill is null || CurSkill.CanBreakSkill());

    /// <summary>Forgets the casts that wait and breaks the one that runs.</summary>
    public void BreakSkill()
    {
        foreach (ActiveSkillData request in _castSkills) CObjectPool<ActiveSkillData>.instance.SaveObject(request);
        _castSkills.Clear();
        CurSkill?.BreakSkill();
    }

    public void OnLogicFrame()
    {
        if (_castSkills.Count > 0 && CurSkill is not null && CurSkill.CanBreakSkill()) CurSkill.BreakSkill();
        foreach (BaseSkillCtrl? skill in _skills) skill?.OnLogicFrame();
        UpdateOffers();
    }

    /// <summary>The enemies that the unit notices: within its normal attack and a margin, in creation order.</summary>
    public List<BaseEntity> FindTargets()
    {
        _detectedTargets.Clear();
        if (_skills[0] is not { } attack) return _detectedTargets;
        int mask = attack.TargetType2;
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Master.LogicPos, attack.SkillDistance + Master.DetectOffset))
            if (unit.Camp != Master.Camp && unit.IsOneOf(mask) && Master.Sees(unit))
                _detectedTargets.Add(unit);
        return _detectedTargets;
    }

    private bool IsWaiting(BaseSkillCtrl skill)
    {
        foreach (ActiveSkillData request in _castSkills)
            if (request.ActiveSkill == skill)
                return true;
        return false;
    }

    private void NextCastSkill()
    {
        if (Master.IsDie || _castSkills.Count == 0) return;
        ActiveSkillData request = _castSkills[0];
        _castSkills.RemoveAt(0);
        BaseSkillCtrl skill = CurSkill = request.ActiveSkill!;
        skill.SignalSet.OnSkillEndSignal.AddListener(_castEnd);
        skill.CastSkill(request.Arg1, request.Arg2);
        CObjectPool<ActiveSkillData>.instance.SaveObject(request);
    }

    private void CastEnd()
    {
        CurSkill?.SignalSet.OnSkillEndSignal.RemoveListener(_castEnd);
        CurSkill = null;
        NextCastSkill();
    }
}
