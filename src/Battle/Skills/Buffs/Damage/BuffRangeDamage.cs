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
        FindAround(info, found);
        foreach (BaseEntity unit in found)
        {
            DamageInfo copy = info.Clone();
            copy.Defenser = unit;
            UnitAttrMediator.DamageHandle(copy);
        }
        ListPool<BaseEntity>.Recycle(found);
    }

    private void FindAround(DamageInfo info, List<BaseEntity> found)
    {
        BaseEntity middle = info.Defenser!;
        int mask = info.Skill?.TargetType2 ?? ~0;
        List<BaseEntity> units = BattleScene.instance.AllEntitys;
        for (int i = 0; i < units.Count; i++)
        {
            BaseEntity unit = units[i];
            if (unit.IsDie || unit == middle || unit.Camp != middle.Camp || ((int)unit.UnitType & ~mask) != 0) continue;
            if (unit.Overlaps(middle.LogicPos, Args[0])) found.Add(unit);
        }
    }
}
