/*
 * Reacts to each real change that the container reports, after the value is stored and before the
 * key's relation runs. Most cases pass the old and new value to the unit's signals, while a new
 * limit adjusts the hit points and a new level rewrites the base attributes. Those writes go
 * through SetValue again, so they pass the hooks and bounds and may re-enter this handler.
 */
namespace Valley.Battle;

/// <summary>What follows from a changed attribute.</summary>
public sealed partial class UnitAttr
{
    private void OnSelfValueChange(int key, int oldValue, int newValue)
    {
        EntitySignalSet signals = Master.SignalSet;
        switch ((EAttrType)key)
        {
            case EAttrType.Hp:
                signals.OnHpChangeSignal.Dispatch(oldValue, newValue);
                signals.OnHpChange2Signal.Dispatch(Master, oldValue, newValue);
                break;
            case EAttrType.HpLimit:
                FollowHpLimit(oldValue, newValue);
                break;
            case EAttrType.MoveSpeed:
                signals.OnMoveSpeedChangeSignal.Dispatch(oldValue, newValue);
                break;
            case EAttrType.Level:
                // A hero's values come from a table row for the level, other units' from growth
                // per level above the first. Both are written before the signal, so its listeners
                // see the new attributes.
                if (Master.UnitType == EUnitType.EHero) TakeHeroLevel(newValue);
                else TakeLevel(newValue - 1);
                signals.OnLevelUpSignal.Dispatch(oldValue, newValue);
                break;
            case EAttrType.Exp:
                signals.OnUpdateExpSignal.Dispatch(oldValue, newValue);
                break;
            case EAttrType.Shield:
                signals.OnShieldChangeSignal.Dispatch(oldValue, newValue);
                break;
        }
    }

    private void FollowHpLimit(int oldLimit, int newLimit)
    {
        // The dead gain nothing: they return with all that the limit allows.
        if (Master.IsDie) return;

        int hp = GetValue(EAttrType.Hp);
        // A raised limit gives its gain to the hit points: 600 of 1000 become 800 of 1200. A
        // lowered one only cuts the excess, so 600 stays 600 when the limit returns to 1000. The
        // new limit is already stored, so the bound on Hp uses it.
        if (newLimit - oldLimit > 0) SetValue(EAttrType.Hp, hp + newLimit - oldLimit);
        else if (hp > newLimit) SetValue(EAttrType.Hp, newLimit);
    }

    private void TakeHeroLevel(int level)
    {
        // Without a row for this level the attributes stay as they are, though the level signal is
        // still sent.
        if (TableBattleTool.GetHeroAttribute(Master.TemplateId, level) is not { } row) return;

        SetValue(EAttrType.HpLimitInitial, row.Hp);
        SetValue(EAttrType.AtkPhysicInitial, row.Attack);
        SetValue(EAttrType.DefPhysicInitial, row.PhysicalDefense);
        SetValue(EAttrType.DefMagicInitial, row.MagicDefense);
        SetValue(EAttrType.AtkSpeedInitial, row.AttackSpeed);
        // The row already belongs to the level, so growth is added once whatever the level is. The
        // initial values must be written first, because Grow reads them.
        Grow(EAttrType.HpLimitBase, EAttrType.HpLimitInitial, EAttrType.HpLimitUp, 1);
        Grow(EAttrType.AtkPhysicBase, EAttrType.AtkPhysicInitial, EAttrType.AtkPhysicUp, 1);
        Grow(EAttrType.DefPhysicBase, EAttrType.DefPhysicInitial, EAttrType.DefPhysicUp, 1);
        Grow(EAttrType.DefMagicBase, EAttrType.DefMagicInitial, EAttrType.DefMagicUp, 1);
        Grow(EAttrType.AtkSpeedBase, EAttrType.AtkSpeedInitial, EAttrType.AtkSpeedUp, 1);
        SetValue(EAttrType.MoveSpeedBase, row.Speed);
    }

    /// <summary>
    /// Counts from the initial values and not from the current base, so setting a level twice or
    /// skipping one adds up nothing wrongly. With initial 1000 and growth 100, level 3 gives times
    /// 2 and a base of 1200; level 1 gives the initial value.
    /// </summary>
    private void TakeLevel(int times)
    {
        Grow(EAttrType.HpLimitBase, EAttrType.HpLimitInitial, EAttrType.HpLimitUp, times);
        Grow(EAttrType.AtkPhysicBase, EAttrType.AtkPhysicInitial, EAttrType.AtkPhysicUp, times);
        Grow(EAttrType.DefPhysicBase, EAttrType.DefPhysicInitial, EAttrType.DefPhysicUp, times);
        Grow(EAttrType.DefMagicBase, EAttrType.DefMagicInitial, EAttrType.DefMagicUp, times);
        Grow(EAttrType.AtkSpeedBase, EAttrType.AtkSpeedInitial, EAttrType.AtkSpeedUp, times);
        Grow(EAttrType.KilledExp, EAttrType.KilledExpInitial, EAttrType.KilledExpUp, times);
    }

    private void Grow(EAttrType target, EAttrType initial, EAttrType growth, int times) =>
        SetValue(target, GetValue(initial) + (times * GetValue(growth)));
}
