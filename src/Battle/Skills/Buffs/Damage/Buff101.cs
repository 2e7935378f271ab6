using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Changes the damage that its owner takes from some kinds of unit.</summary>
[Buff((int)EBuffType.E101)]
public sealed class Buff101 : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => buffInfo.IsValid(-1) && IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Owner.SignalSet.OnBeHurtStage2Signal.AddListener(Scale);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        Owner.SignalSet.OnBeHurtStage2Signal.RemoveListener(Scale);
        base.OnEnd();
    }

    private void Scale(DamageInfo info)
    {
        if (info.Attacker == null || info.DamageRealValue >= 0 || ((int)info.Attacker.UnitType & TargetType2()) == 0) return;
        info.DamageRealValue = Ratio.Of(info.DamageRealValue, Args[0] + 1000);
        if (Args[0] < 0) info.DamageReductionValue += Ratio.Of(info.DamageRealValue, Args[0]);
    }
}
