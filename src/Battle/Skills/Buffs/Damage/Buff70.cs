using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Each further hit on the same target is stronger.</summary>
[Buff((int)EBuffType.E70, Args = 2)]
public sealed class Buff70 : BaseBuff
{
    private BaseEntity? _lastTarget;
    private int _curLayer;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _lastTarget = null;
        _curLayer = 0;
        Listen(Owner.SignalSet.OnDamageStage0Signal, Strengthen);
        Listen(Owner.SignalSet.OnDeathSignal, LoseLayers);
        base.OnExecute();
    }

    /// <summary>The first hit on another target is plain, but the layers stay for the hits after it.</summary>
    private void Strengthen(DamageInfo info)
    {
        if (info.Defenser != _lastTarget)
        {
            _lastTarget = info.Defenser;
            return;
        }
        _curLayer = CMath.Min(Args[1], _curLayer + 1);
        info.DamageValue = Ratio.Of(info.DamageValue, Args[0] * _curLayer + 1000);
    }

    private void LoseLayers(BaseEntity? killer) => _curLayer = 0;
}
