/*
 * Lets the periodic change of Buff115 run only while the owner lives and its last hurt is more
 * than Args[2] ms ago.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Heals its owner once nobody has hurt it for a while.</summary>
[Buff((int)EBuffType.E118, Args = 3)]
public sealed class Buff118 : Buff115
{
    private int _lastBeHurtTimer;

    public override void OnExecute()
    {
        _lastBeHurtTimer = 0;
        Listen(Owner.SignalSet.OnBeHurtSignal, Wait);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (!Owner.IsDie && FrameSyncSys.time - _lastBeHurtTimer > Args[2]) base.OnBuffLogicFrame();
    }

    private void Wait(DamageInfo info)
    {
        // A hurt also discards the started period, so a full one must pass after the wait.
        timer = 0;
        _lastBeHurtTimer = FrameSyncSys.time;
    }
}
