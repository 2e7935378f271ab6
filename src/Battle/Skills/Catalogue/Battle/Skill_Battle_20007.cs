using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A field that weakens or strengthens whoever stands in it.</summary>
[Skill((int)ESkillType.E20007)]
public sealed class Skill_Battle_20007(BaseEntity entity, Skillinfo skillInfoData) : BaseFieldSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _castBuff, _secondBuff;

    public override void Init()
    {
        (_castBuff, _secondBuff) = TakeCastBuffs();
        base.Init();
    }

    public override void CastOutSkill()
    {
        LayField(AimPoint(AimDirection(Angle), Range), SVector3.forward);
        GiveBuff(Master, Learned(2));
        base.CastOutSkill();
    }

    public override void ReinforceSkill4() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[3]!.BuffArgs[0] + 1000);

    protected override void OnEnter(BaseEntity unit)
    {
        Give(0, unit, _castBuff);
        Give(1, unit, _secondBuff);
        Give(2, unit, Learned(1));
        Give(3, unit, Learned(3));
        Give(4, unit, Learned(5));
    }
}
