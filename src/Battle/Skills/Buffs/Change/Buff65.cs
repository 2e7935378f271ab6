using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Changes the cool-down, the distance and the damage of one skill for good.</summary>
[Buff((int)EBuffType.E65, Args = 4)]
public sealed class Buff65 : BaseBuff
{
    public override void OnExecute()
    {
        if (Owner.UnitSkill.GetSkillById(Args[3]) is { } skill)
        {
            skill.SkillCoolRatio += Args[0];
            skill.SkillDistance = Ratio.Of(skill.SkillDistance, Args[1] + 1000);
            skill.SkillDamageRatio += Args[2];
        }
        else
        {
            BDebug.LogError($"[策划]: Buff65的 技能id 配置错误 [{Args[3]}]", LogType.UI);
        }
        base.OnExecute();
    }
}
