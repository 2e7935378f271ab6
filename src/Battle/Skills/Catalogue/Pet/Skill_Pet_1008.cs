using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One buff for every friend in the aimed shape and another for every enemy.</summary>
[Skill((int)ESkillType.E1008)]
public sealed class Skill_Pet_1008(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _castBuff, _secondBuff;

    public override void Init()
    {
        (_castBuff, _secondBuff) = TakeCastBuffs();
        base.Init();
    }

    /// <summary>Later searches go on looking for enemies.</summary>
    public override void CastOutSkill()
    {
        TargetType1 = ETargetType.EOurAll;
        GiveBuff(TakeTargets(), _castBuff);
        TargetType1 = ETargetType.EEnemyAll;
        GiveBuff(TakeTargets(), _secondBuff);
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}
