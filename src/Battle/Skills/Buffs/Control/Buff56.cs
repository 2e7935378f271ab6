/*
 * Adds nothing to the base class but its own buff type.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Buff((int)EBuffType.E56)]
public sealed class Buff56 : BaseBuff;
