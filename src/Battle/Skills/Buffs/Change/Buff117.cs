/*
 * Changes the skill once and then removes itself; OnEnd does not undo the change.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Widens the circle of one skill for good.</summary>
[Buff((int)EBuffType.E117, Args = 2)]
public sealed class Buff117 : BaseBuff
{
    public override void OnExecute()
    {
        // Args[0] is the growth in thousandths: 200 turns a radius of 5000 into 6000.
        if (Owner.UnitSkill.GetSkillById(Args[1]) is { } skill) skill.SkillRadius = Ratio.Of(skill.SkillRadius, Args[0] + 1000);
        else BDebug.LogError($"[策划]: Buff117的 技能id 配置错误 [{Args[1]}]", LogType.UI);
        base.OnExecute();
        // Comes after the base call, which does nothing for an ended buff.
        RemoveSelf();
    }
}
