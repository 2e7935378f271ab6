/*
 * Adds to BaseBuff only that MaxEffect answers false for every row.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.EUnmovable)]
public sealed class BuffUnmovable : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => false;
}
