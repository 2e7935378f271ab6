/*
 * Tells the owner's listeners when invisibility begins and ends, each time before the base class
 * does its part. MaxEffect refuses every row.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.EInvisible)]
public sealed class BuffInvisible : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => false;

    public override void OnExecute()
    {
        Owner.SignalSet.OnEnterInvisibleSignal.Dispatch(Owner);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        Owner.SignalSet.OnLeaveInvisibleSignal.Dispatch(Owner);
        base.OnEnd();
    }
}
