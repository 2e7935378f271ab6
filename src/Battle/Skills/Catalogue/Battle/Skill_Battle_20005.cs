using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A buff for the caster that breaks when it is hurt.</summary>
[Skill((int)ESkillType.E20005)]
public sealed class Skill_Battle_20005(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _castBuff;
    private BaseBuff? _castBuffGiven;
    private BaseBuff? _thirdBuff;
    private BaseBuff? _fifthBuff;
    private bool _hasSkillEnded;

    public override void Init()
    {
        _castBuff = TakeCastBuff();
        base.Init();
    }

    public override void CastSpellSkill()
    {
        BaseBuff? buff = GiveBuff(Master, _castBuff);
        if (buff is not { IsEnd: false }) return;
        _castBuffGiven = buff;
        _hasSkillEnded = false;
        buff.SignalSet.OnBuffEnd2Signal.AddListener(OnBuffEnd2);
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        _thirdBuff = GiveBuff(Master, Learned(3));
        _fifthBuff = GiveBuff(Master, Learned(5));
    }

    /// <summary>The buff itself is stronger.</summary>
    public override void ReinforceSkill2()
    {
        if (_castBuff is { BuffArgs.Count: > 1 }) _castBuff.BuffArgs[1] = m_lstBuffInfos[1]!.BuffArgs[0];
    }

    private void OnBeHurt(DamageInfo damage)
    {
        if (Learned(1) is null && damage.DamageRealValue < 0) _castBuffGiven?.RemoveSelf();
    }

    private void OnBuffEnd2(BaseBuff buff)
    {
        if (_hasSkillEnded) return;
        _hasSkillEnded = true;
        Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);
        _thirdBuff?.RemoveSelf();
        _fifthBuff?.RemoveSelf();
        GiveBuff(Master, Learned(4));
    }
}
