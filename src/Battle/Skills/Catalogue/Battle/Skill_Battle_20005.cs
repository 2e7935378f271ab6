using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A buff for the caster that breaks when it is hurt.</summary>
[Skill((int)ESkillType.E20005)]
public sealed class Skill_Battle_20005(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _buffInfo0;
    private BaseBuff? _buff0;
    private BaseBuff? _buff2;
    private BaseBuff? _buff4;
    private bool _bIsSkillEnd;

    public override void Init()
    {
        _buffInfo0 = TakeCastBuff();
        base.Init();
    }

    public override void CastSpellSkill()
    {
        BaseBuff? buff = GiveBuff(Master, _buffInfo0);
        if (buff is not { IsEnd: false }) return;
        _buff0 = buff;
        _bIsSkillEnd = false;
        buff.SignalSet.OnBuffEnd2Signal.AddListener(OnBuffEnd2);
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        _buff2 = GiveBuff(Master, Learned(3));
        _buff4 = GiveBuff(Master, Learned(5));
    }

    /// <summary>The buff itself is stronger.</summary>
    public override void ReinforceSkill2()
    {
        if (_buffInfo0 is { BuffArgs.Count: > 1 }) _buffInfo0.BuffArgs[1] = m_lstBuffInfos[1]!.BuffArgs[0];
    }

    private void OnBeHurt(DamageInfo damage)
    {
        if (Learned(1) is null && damage.DamageRealValue < 0) _buff0?.RemoveSelf();
    }

    private void OnBuffEnd2(BaseBuff buff)
    {
        if (_bIsSkillEnd) return;
        _bIsSkillEnd = true;
        Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);
        _buff2?.RemoveSelf();
        _buff4?.RemoveSelf();
        GiveBuff(Master, Learned(4));
    }
}
