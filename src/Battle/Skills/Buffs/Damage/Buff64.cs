/*
 * Listens for its owner's death and adds Args[0] to the Exp attribute of the killer that the
 * signal names.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Whoever kills its owner gets more experience.</summary>
[Buff((int)EBuffType.E64, Args = 1)]
public sealed class Buff64 : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnDeathSignal, Reward);
        base.OnExecute();
    }

    private void Reward(BaseEntity? killer)
    {
        // A death can come without a killer, and then nobody gets the experience.
        if (killer is null) return;
        killer.UnitAttr.SetValue(EAttrType.Exp, killer.UnitAttr.GetValue(EAttrType.Exp) + Args[0]);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"击杀者获得额外的资源经验{Args[0]}", LogType.UI);
    }
}
