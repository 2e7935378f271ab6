using Valley.Foundation;

namespace Valley.Battle;

/// <summary>More bullets for the battle skill, for good.</summary>
[Buff((int)EBuffType.EAddBulletNum, Args = 1)]
public sealed class BuffAddBulletNum : BaseBuff
{
    public override void OnExecute()
    {
        Owner.UnitSkill.GetSkill(UnitSkill.BattleSkillSlot)?.AddBulletNum(Args[0]);
        base.OnExecute();
    }
}
