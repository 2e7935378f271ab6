using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner stands up again at once when it dies.</summary>
[Buff((int)EBuffType.ERevive)]
public sealed class BuffRevive : BaseBuff
{
    public override void OnExecute()
    {
        Owner.SignalSet.OnDeathSignal.AddListener(Revive);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        Owner.SignalSet.OnDeathSignal.RemoveListener(Revive);
        base.OnEnd();
    }

    private void Revive(BaseEntity? killer) => Owner.Revive();
}
