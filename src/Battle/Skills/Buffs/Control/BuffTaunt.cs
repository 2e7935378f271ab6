using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hero has to attack the creator; any other unit attacks whenever it can.</summary>
[Buff((int)EBuffType.ETaunt)]
public sealed class BuffTaunt : BaseBuff
{
    public override void OnBuffLogicFrame()
    {
        if (Owner is HeroEntity)
        {
            Owner.SetAtkTargetEntity(Creater);
            Owner.ChangeState(EFsmStateType.HeroAutoAttack, false);
            return;
        }
        BaseSkillCtrl? attack = Owner.UnitSkill.GetSkill(0);
        if (attack is not null && attack.CanCastSkill(0, 0)) attack.CastSkill(0, 0);
    }

    public override void OnEnd()
    {
        Owner.SetAtkTargetEntity(null);
        base.OnEnd();
    }
}
