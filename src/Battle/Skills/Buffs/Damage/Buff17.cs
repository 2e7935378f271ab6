/*
 * Scales the owner's outgoing damage at stage 2 if the target is of a kind in TargetType2.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Multiplies the damage of its owner against some kinds of unit.</summary>
[Buff((int)EBuffType.E17, Args = 1)]
public sealed class Buff17 : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnDamageStage2Signal, Multiply);
        base.OnExecute();
    }

    private void Multiply(DamageInfo info)
    {
        // Damage is negative, so heals pass unchanged. The rate is the whole factor in
        // thousandths: 1500 turns -200 into -300.
        if (info.DamageRealValue < 0 && info.Defenser!.IsOneOf(TargetType2()))
            info.DamageRealValue = Ratio.Of(info.DamageRealValue, Args[0]);
    }
}
