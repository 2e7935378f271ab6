using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner can neither be hurt nor healed: `BaseEntity.CanBeHurt` asks for it.</summary>
[Buff((int)EBuffType.EInvincible)]
public sealed class BuffInvincible : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => false;
}
