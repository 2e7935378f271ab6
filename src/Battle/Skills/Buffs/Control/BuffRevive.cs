using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner stands up again at once when it dies.</summary>
[Buff((int)EBuffType.ERevive)]
public sealed class BuffRevive : BaseBuff
{
    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnDeathSignal, Revive);
        base.OnExecute();
    }

    private void Revive(BaseEntity? killer) => Owner.Revive();
}
