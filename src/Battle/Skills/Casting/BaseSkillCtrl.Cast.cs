using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The time line of a cast: start, hit moment, end.</summary>
public partial class BaseSkillCtrl
{
    /// <summary>Called once, when the skill has taken its slot.</summary>
    public virtual void Init() => InitSounds();

    /// <summary>Starts a cast, without asking whether it may start.</summary>
    public virtual void CastSkill(int angle, int range)
    {
        Angle = angle;
        Range = range;
        StartTimeline();
        if (BDebug.IsOn(LogType.UI)) BDebug.Log("释放技能: " + SkillInfoData.sss, "yellow", LogType.UI);
        if (SkillInfoData.SkillUse == 1) StartAnimation();

        GiveCastBuffs(EBuffPriority.ESkillPlayImmediately);
        CastSpellSkill();
        GiveCastBuffs(EBuffPriority.ESkillPlay);
        Master.SignalSet.UseSkillSignal.Dispatch(this);
        EnterSkillCooling();
        ShowSelfEffect();
        PlaySkillSound();
    }

    /// <summary>What a skill decides when its cast starts: its targets, its aim, its facing.</summary>
    public virtual void CastSpellSkill() { }

    public virtual void OnLogicFrame()
    {
        UpdateCooling();
        if (isCastEnd) return;
        if (!isCastOut && FrameSyncSys.time >= logicSkillAtkTime) CastOutSkill();
        if (FrameSyncSys.time >= logicSkillTotalTime) CastEnd();
    }

    public virtual void CastEnd()
    {
        FinishCast();
        if (!isBreakSkill && Master.GetCurrentState() == EFsmStateType.Skill) Master.ChangeState(EFsmStateType.Idle, false);
    }

    /// <summary>The moment of the hit. Skills do their work and then call this body.</summary>
    public virtual void CastOutSkill()
    {
        SignalSet.OnSkillCastOutSignal.Dispatch();
        Master.SignalSet.OutSkillSignal.Dispatch(this);
        isCastOut = true;
    }

    /// <summary>It puts something up, so that walls and water can be in its way.</summary>
    public virtual bool NeedsRoom => false;

    public virtual bool CanCastSkill(int angle, int range) =>
        CanCastWithoutTarget() && (SkillInfoData.TargetedSpell < 1 || FindTargets(angle, range).Count > 0);

    public virtual void BreakSkill()
    {
        if (isBreakSkill) return;
        isBreakSkill = true;
        SignalSet.OnSkillBreakSignal.Dispatch();
        CastEnd();
    }

    /// <summary>A cast may be broken once its hit is out.</summary>
    public virtual bool CanBreakSkill() => !isCastEnd && isCastOut && !isBreakSkill;

    protected bool CanCastWithoutTarget()
    {
        if (Master.IsDie || FrameSyncSys.time < logicCoolCastTime) return false;
        if (!isCastEnd && FrameSyncSys.time < logicSkillPostRockTime) return false;
        return SkillClassify switch
        {
            ESkillClassify.ENormalSkill => Master.UnitState.GetState(EUnitState.ENormalAttackAbility),
            ESkillClassify.ERoleSkill or ESkillClassify.EPetSkill or ESkillClassify.EBattleSkill =>
                Master.UnitState.GetState(EUnitState.ESkillAbility),
            ESkillClassify.EArtificialGun => Master.UnitState.GetState(EUnitState.EPagodaAbility),
            _ => true,
        };
    }

    /// <summary>Sets the times of the table row, counted from now, and opens the cast.</summary>
    protected void StartTimeline()
    {
        logicSkillTotalTime = FrameSyncSys.time + SkillInfoData.SkillActTotalTime;
        logicSkillAtkTime = FrameSyncSys.time + SkillInfoData.SkillAtkTime;
        logicSkillPostRockTime = logicSkillTotalTime;
        isCastOut = isCastEnd = isBreakSkill = false;
    }

    /// <summary>Closes the cast and tells it, but leaves the state of the unit alone.</summary>
    protected void FinishCast()
    {
        isCastEnd = true;
        logicSkillTotalTime = logicSkillAtkTime = logicSkillPostRockTime = 0;
        SignalSet.OnSkillEndSignal.Dispatch();
    }

    protected void GiveCastBuffs(EBuffPriority moment)
    {
        for (int i = 0; i < BuffDataList.Count; i++)
            if (BuffDataList[i].BuffPriority == (int)moment)
                BuffManager.instance.AddBuff(Master, Master, BuffDataList[i]);
    }

    private void StartAnimation()
    {
        switch (SkillClassify)
        {
            case ESkillClassify.ENormalSkill:
                ScaleByAttackSpeed();
                Master.EntityView?.SetAnimation(Motions.Attack);
                break;
            case ESkillClassify.ERoleSkill:
                Master.EntityView?.SetAnimation(Motions.Skill1);
                break;
            case ESkillClassify.EPetSkill or ESkillClassify.EBattleSkill or ESkillClassify.EArtificialGun:
                Master.EntityView?.SetAnimation(Motions.Skill2);
                break;
        }
    }

    /// <summary>A faster attack hits and ends earlier, and the next one may start as soon as this one has hit.</summary>
    private void ScaleByAttackSpeed()
    {
        int speed = Master.UnitAttr.GetValue(EAttrType.AtkSpeed);
        logicSkillTotalTime = FrameSyncSys.time + (int)CMath.Div(SkillInfoData.SkillActTotalTime * 1000L, speed);
        logicSkillAtkTime = FrameSyncSys.time + (int)CMath.Div(SkillInfoData.SkillAtkTime * 1000L, speed);
        logicSkillPostRockTime = logicSkillAtkTime;
        Master.EntityView?.SetParameters(Motions.AttackSpeed, speed);
    }
}
