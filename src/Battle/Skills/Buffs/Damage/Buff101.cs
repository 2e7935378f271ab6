using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Changes the damage that its owner takes from some kinds of unit.</summary>
[Buff((int)EBuffType.E101, Args = 1)]
public sealed partial class Buff101 : BaseBuff
{
    private int _rate;

    public override bool MaxEffect(Buffinfo buffInfo) => buffInfo.IsValid(-1) && IsWeaker(_rate, buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _rate = Args[0];
        Listen(Owner.SignalSet.OnBeHurtStage2Signal, Scale);
        base.OnExecute();
    }

    private void Scale(DamageInfo info)
    {
        if (info.Attacker is null || info.DamageRealValue >= 0 || !info.Attacker.IsOneOf(TargetType2())) return;
        info.DamageRealValue = Ratio.Of(info.DamageRealValue, _rate + 1000);
        // What the results count as prevented is a share of the rest, not of the whole hit.
        if (_rate < 0) info.DamageReductionValue += Ratio.Of(info.DamageRealValue, _rate);
    }
}
