/*
 * Has nothing of its own beyond the buff type; BaseBuff does the work.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.ESilent)]
public sealed class BuffSilent : BaseBuff;
