using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A buff for the caster that breaks when it is hurt.</summary>
[Skill((int)ESkillType.E20005)]
public sealed class Skill_Battle_20005(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? buffInfo0;
    private GivenBuff buff0;
    private GivenBuff buff2;
    private GivenBuff buff4;
    private bool m_bIsSkillEnd;

    public override void Init()
    {
        buffInfo0 = TakeCastBuff();
        base.Init();
    }

    public override void CastSpellSkill()
    {
        var buff = GiveBuff(Master, buffInfo0);
        if (buff is not { IsEnd: false }) return;
        buff0 = GivenBuff.Of(buff);
        m_bIsSkillEnd = false;
        buff.SignalSet.OnBuffEnd2Signal.AddListener(OnBuffEnd2);
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        buff2 = GivenBuff.Of(GiveBuff(Master, Learned(3)));
        buff4 = GivenBuff.Of(GiveBuff(Master, Learned(5)));
    }

    /// <summary>The buff itself is stronger.</summary>
    public override void ReinforceSkill2()
    {
        if (buffInfo0 is { BuffArgs.Count: > 1 }) buffInfo0.BuffArgs[1] = m_lstBuffInfos[1]!.BuffArgs[0];
    }

    private void OnBeHurt(DamageInfo damage)
    {
        if (Learned(1) == null && damage.DamageRealValue < 0) buff0.Remove();
    }

    private void OnBuffEnd2(BaseBuff buff)
    {
        if (m_bIsSkillEnd) return;
        m_bIsSkillEnd = true;
        Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);
        buff2.Remove();
        buff4.Remove();
        GiveBuff(Master, Learned(4));
    }
}
