using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Part of the damage that its owner takes comes back to the attacker.</summary>
[Buff((int)EBuffType.EBackInjury, Args = 1)]
public sealed class BuffBackInjury : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnBeHurtSignal, Reflect);
        base.OnExecute();
    }

    /// <summary>What comes back is real damage, and real damage doesn't come back again.</summary>
    private void Reflect(DamageInfo info)
    {
        if (info.Attacker is not { } attacker || info.DamageType == EDamageType.EReal) return;
        if (!attacker.IsOneOf(UnitTypeTool.BuiltUnitType)) Change(Owner, attacker, Ratio.Of(info.DamageRealValue, Args[0]));
    }
}
