/*
 * Works through the base class alone: its time, effect and states.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.E52)]
public sealed class Buff52 : BaseBuff;
