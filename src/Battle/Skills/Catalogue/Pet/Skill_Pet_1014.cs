using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Buffs that the hero has from the start of the battle.</summary>
[Skill((int)ESkillType.E1014)]
public sealed class Skill_Pet_1014(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        CastSkill(0, 0);
        base.Init();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}
