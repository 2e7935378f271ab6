/*
 * Logs its id and time at the start and leaves everything else to BaseBuff.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A stun.</summary>
[Buff((int)EBuffType.EVertigo)]
public sealed class BuffVertigo : BaseBuff
{
    public override void OnExecute()
    {
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"眩晕Buff= {BuffId}, 眩晕时长= {BuffTime}", LogType.UI);
        base.OnExecute();
    }
}
