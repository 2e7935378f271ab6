/*
 * Repeats a bullet hit of the owner on the living units within Args[0] of the target that share
 * its camp. Each repeat goes through UnitAttrMediator.DamageHandle as a hit of its own.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The hits of its owner hurt the units around the target too.</summary>
[Buff((int)EBuffType.ERangeDamage, Args = 1)]
public sealed class BuffRangeDamage : BaseBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[0], buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnBulletHitTargetSignal, Splash);
        base.OnExecute();
    }

    private void Splash(DamageInfo info)
    {
        List<BaseEntity> found = ListPool<BaseEntity>.Get();
        // The search is finished before damage is dealt, because a hit can change who is living.
        FindAround(info, found);
        foreach (BaseEntity unit in found)
        {
            // One copy per unit, so the first hit keeps its own Defenser.
            DamageInfo copy = info.Clone();
            copy.Defenser = unit;
            UnitAttrMediator.DamageHandle(copy);
        }
        ListPool<BaseEntity>.Recycle(found);
    }

    private void FindAround(DamageInfo info, List<BaseEntity> found)
    {
        BaseEntity middle = info.Defenser!;
        // A hit without a skill gets a mask with every bit set.
        int mask = info.Skill?.TargetType2 ?? ~0;
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(middle.LogicPos, Args[0]))
            if (unit != middle && unit.Camp == middle.Camp && unit.IsOneOf(mask))
                found.Add(unit);
    }
}
