/*
 * Subscribes to its own signals in InitAttr: one listener rewrites pending health values, the
 * other turns hits into experience for the hero who struck.
 */
namespace Valley.Battle;

/// <summary>A scarecrow keeps its health and pays every hero who hits it.</summary>
public sealed class ScarecrowEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new IdleFsmState(), new DieFsmState())
{
    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        SignalSet.OnPreSetAttrSignal.AddListener(OnPreSetAttr);
        SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        ChangeState(EFsmStateType.Idle, true);
    }

    public override bool CanBeMove() => false;

    private void OnPreSetAttr(PreAttr preAttr)
    {
        // Whatever Hp was about to become, the listener puts HpLimit in its place.
        if (preAttr.AttrType == EAttrType.Hp) preAttr.Value = UnitAttr.GetValue(EAttrType.HpLimit);
    }

    private void OnBeHurt(DamageInfo damageInfo)
    {
        if (damageInfo.Attacker is not { UnitType: EUnitType.EHero } hero) return;

        // KilledExp is paid per hit: a hero at 120 Exp who hits a scarecrow worth 30 is set to
        // 150.
        int exp = hero.UnitAttr.GetValue(EAttrType.Exp) + UnitAttr.GetValue(EAttrType.KilledExp);
        hero.UnitAttr.SetValue(EAttrType.Exp, exp);
    }
}
