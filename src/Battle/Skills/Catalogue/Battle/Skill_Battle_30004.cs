using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A field that helps friends and weakens enemies.</summary>
[Skill((int)ESkillType.E30004)]
public sealed class Skill_Battle_30004(BaseEntity entity, Skillinfo skillInfoData) : BaseFieldSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _castBuff;

    public override void Init()
    {
        _castBuff = TakeCastBuff();
        base.Init();
    }

    public override void CastOutSkill()
    {
        SVector3 forward = TurnedForward(Angle);
        LayField(AimPoint(forward, Range), forward);
        base.CastOutSkill();
    }

    public override void ReinforceSkill1() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[0]!.BuffArgs[0] + 1000);

    protected override void OnEnter(BaseEntity unit)
    {
        if (unit.Camp == Master.Camp)
        {
            Give(0, unit, _castBuff);
            Give(1, unit, Learned(2));
            Give(3, unit, Learned(4));
        }
        else
        {
            Give(2, unit, Learned(3));
            Give(4, unit, Learned(5));
        }
    }
}
