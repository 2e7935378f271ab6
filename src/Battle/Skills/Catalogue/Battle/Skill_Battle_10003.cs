/*
 * Opens a timed window in which the caster's normal attacks bring extra shots. CastOutSkill
 * subscribes to the caster's OutSkillSignal and sets the timer, OnUseSkill answers the attacks,
 * and OnEndSkill closes the window. Between casts, a _lastTimer of NoTimer means that OnUseSkill
 * is not subscribed.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>For a while, each normal attack of the caster sends more shots after a unit in reach.</summary>
[Skill((int)ESkillType.E10003)]
public sealed class Skill_Battle_10003(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int NoTimer = -1;

    private int _lastTimer = NoTimer;
    private BaseBuff? _firstBuff;

    /// <summary>Another cast on the way starts the time anew.</summary>
    public override void CastOutSkill()
    {
        // A recast inside the window only replaces the timer, so OnUseSkill is not subscribed a
        // second time.
        if (_lastTimer == NoTimer) Master.SignalSet.OutSkillSignal.AddListener(OnUseSkill);
        else TimerFrameSys.instance.RemoveTimerAction(_lastTimer);
        _lastTimer = TimerFrameSys.instance.AddTimerAction(BulletTime, OnEndSkill);
        _firstBuff = GiveBuff(Master, Learned(1));
        base.CastOutSkill();
    }

    public override bool CanBreakSkill() => FrameSyncSys.time >= logicSkillTotalTime;

    public override void ReinforceSkill2() => AddBuffInfo(m_lstBuffInfos[1]);
    public override void ReinforceSkill3() => AddBulletNum(m_lstBuffInfos[2]!.BuffArgs[0]);
    public override void ReinforceSkill4() => AddBuffInfo(m_lstBuffInfos[3]);
    public override void ReinforceSkill5() => AddBuffInfo(m_lstBuffInfos[4]);

    private void OnUseSkill(BaseSkillCtrl skill)
    {
        if (skill.SkillClassify != ESkillClassify.ENormalSkill) return;
        List<BaseEntity> found = FindTargets(0, 0);
        if (found.Count == 0) return;
        BaseEntity target = found[0];
        // BulletNum is read at the attack, so reinforcement 3 counts even inside a running window.
        for (int i = 0; i < BulletNum; i++) FireToward(target, HurtAndEnd);
    }

    private void OnEndSkill()
    {
        _firstBuff?.RemoveSelf();
        // Without this reset the next cast would take the recast branch and not subscribe again.
        _lastTimer = NoTimer;
        Master.SignalSet.OutSkillSignal.RemoveListener(OnUseSkill);
    }
}
