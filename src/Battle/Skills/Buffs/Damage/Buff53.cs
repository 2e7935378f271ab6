/*
 * Cancels the first damaging hit at stage 1 and then removes itself.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Blocks one hit.</summary>
[Buff((int)EBuffType.E53)]
public sealed class Buff53 : BaseBuff
{
    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnBeHurtStage1Signal, Block);
        base.OnExecute();
    }

    private void Block(DamageInfo info)
    {
        if (info.DamageValue >= 0) return;
        // Must run before DamageValue is cleared: a hit of -200 adds 200 to the reduction.
        info.DamageReductionValue -= info.DamageValue;
        info.DamageValue = 0;
        info.DamageRealValue = 0;
        RemoveSelf();
    }
}
