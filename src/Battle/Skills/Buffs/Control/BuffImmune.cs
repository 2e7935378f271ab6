/*
 * Adds no behaviour to BaseBuff; only its type sets it apart.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.EImmune)]
public sealed class BuffImmune : BaseBuff;
