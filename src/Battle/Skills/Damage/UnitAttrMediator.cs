/*
 * DamageHandle lets a record through only if the defender exists, can be hurt and is alive, and
 * then returns it to the pool. Handle leads it past the listeners of stages 0 and 1, through the
 * defence, and for harm past stage 2, before it changes the hit points and settles death. All
 * listeners share the one record, so their order shapes the result.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The one way in which hit points change by damage and healing. Listeners of the three stages change the
/// record on its way: shields and reductions before the defence, amplifiers after it.
/// </summary>
public static class UnitAttrMediator
{
    /// <summary>Hit points move in the steps in which they are kept.</summary>
    public const int MASK000 = UnitAttr.HpMask;

    /// <summary>Less than one whole point is death.</summary>
    public const int LeastHp = 1000;

    public static void DamageHandle(DamageInfo damageInfo)
    {
        BaseEntity? defender = damageInfo.Defenser;
        if (defender is not null && defender.CanBeHurt(damageInfo) && defender.UnitAttr.GetValue(EAttrType.Hp) >= LeastHp)
            Handle(damageInfo, damageInfo.Attacker, defender);
        // From here on the pool may hand the record out again, so a listener that wants to keep it
        // needs a Clone.
        CObjectPool<DamageInfo>.instance.SaveObject(damageInfo);
    }

    private static void Handle(DamageInfo info, BaseEntity? attacker, BaseEntity defender)
    {
        attacker?.SignalSet.OnDamageStage0Signal.Dispatch(info);
        defender.SignalSet.OnBeHurtStage0Signal.Dispatch(info);
        attacker?.SignalSet.OnDamageStage1Signal.Dispatch(info);
        defender.SignalSet.OnBeHurtStage1Signal.Dispatch(info);

        info.DamageRealValue = PassDefence(info, defender);
        // Healing, and harm that was wholly kept away, skip the last stage.
        if (info.DamageRealValue < 0)
        {
            attacker?.SignalSet.OnDamageStage2Signal.Dispatch(info);
            defender.SignalSet.OnBeHurtStage2Signal.Dispatch(info);
        }
        // Masked after stage 2, so that what its listeners leave also fits the steps. A result of
        // 0 changes nothing but is still reported.
        info.DamageRealValue &= MASK000;
        if (info.DamageRealValue != 0) Apply(info, attacker, defender);
        Report(info, attacker, defender);

        // The defender had at least LeastHp on entry, so less than that now means it fell during
        // this call.
        if (defender.UnitAttr.GetValue(EAttrType.Hp) >= LeastHp) return;
        attacker?.SignalSet.OnKillSignal.Dispatch(info);
        defender.Die(info);
    }

    private static int PassDefence(DamageInfo info, BaseEntity defender)
    {
        if (info.DamageValue >= 0) return info.DamageValue;
        int defence = info.DamageType switch
        {
            EDamageType.EPhysics => defender.UnitAttr.GetValue(EAttrType.DefPhysic),
            EDamageType.EMagic => defender.UnitAttr.GetValue(EAttrType.DefMagic),
            _ => 0,
        };
        // Defence counts in thousandths and stops at 1000, so it cannot turn harm into healing; a
        // negative one lets more than the whole hit through. Defence 300 against -5000 gives 700 *
        // -5000 / 1000 = -3500.
        int passing = defence > 1000 ? 0 : 1000 - defence;
        int real = (int)((long)passing * info.DamageValue / 1000);
        // Added, not set, because earlier listeners may have entered their share. In the example
        // above, -3500 - -5000 adds 1500.
        info.DamageReductionValue += real - info.DamageValue;
        return real;
    }

    private static void Apply(DamageInfo info, BaseEntity? attacker, BaseEntity defender)
    {
        int hp = defender.UnitAttr.GetValue(EAttrType.Hp) + info.DamageRealValue;
        if (info.DamageRealValue < 0)
        {
            // A rest below one whole point, say 600, is stored as 0, so no unit lingers between
            // life and death.
            defender.UnitAttr.SetValue(EAttrType.Hp, hp < LeastHp ? 0 : hp);
            defender.SignalSet.OnBeHurtSignal.Dispatch(info);
            attacker?.SignalSet.OnHitTargetSignal.Dispatch(info);
            return;
        }
        int limit = defender.UnitAttr.GetValue(EAttrType.HpLimit);
        // Healing stops at the limit: 9000 plus 3000 under a limit of 10000 gives 10000.
        defender.UnitAttr.SetValue(EAttrType.Hp, hp > limit ? limit : hp);
        defender.SignalSet.OnRecoverHpSignal.Dispatch(info);
        attacker?.SignalSet.OnRecoverTargetSignal.Dispatch(info);
    }

    private static void Report(DamageInfo info, BaseEntity? attacker, BaseEntity defender)
    {
        // Leaves before the text is built, which would otherwise cost time on each hit.
        if (!BDebug.IsOn(LogType.Battle)) return;
        BDebug.Log($"攻击者{attacker?.EntityId}对受击者{defender.EntityId}预期造成<b><color=#ffffff>[{info.DamageValue}]</color></b>血量数值影响, " +
                   $"实际造成<b><color=#ffffff>[{info.DamageRealValue}]</color></b>血量数值影响", "magenta", LogType.Battle);
    }
}
