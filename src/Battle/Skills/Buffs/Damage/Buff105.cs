using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner heals by part of the damage it deals, with one skill or with all.</summary>
[Buff((int)EBuffType.E105, Args = 2)]
public sealed class Buff105 : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnHitTargetSignal, Drain);
        base.OnExecute();
    }

    private void Drain(DamageInfo info)
    {
        bool isOtherSkill = Args[1] > 0 && info.Skill?.Id != Args[1];
        if (isOtherSkill || info.DamageRealValue >= 0 || info.Defenser!.IsOneOf(UnitTypeTool.BuiltUnitType)) return;
        Change(info.Attacker, info.Attacker!, Ratio.Of(-info.DamageRealValue, Args[0]));
    }
}
