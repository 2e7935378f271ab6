/*
 * The end signal of the first buff brings the second, so no timer is kept here.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A buff for the caster, and another when the first is over.</summary>
[Skill((int)ESkillType.E105)]
public sealed class Skill_Role_105(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        ReadContainer();
        base.Init();
    }

    public override void CastOutSkill()
    {
        BaseBuff? buff = GiveBuff(Master, buffInfo1);
        // A buff that was not given, or is already over, gets no listener, and no second buff
        // follows.
        if (buff is { IsEnd: false }) buff.SignalSet.OnBuffEnd2Signal.AddListener(OnBuffEnd2);
        base.CastOutSkill();
    }

    private void OnBuffEnd2(BaseBuff buff) => GiveBuff(Master, buffInfo2);
}
