/*
 * Builds units, skills and buffs for the tests from rows with plain defaults instead of rows from
 * the tables. Learn makes a row, has SkillManager create the controller and puts it into a slot of
 * the unit; Give passes a row from Buff to BuffManager. Row and Buff create a new row on each
 * call, so a test can change its own without touching another.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>Short ways to units, skills and buffs with exactly the numbers that a test needs.</summary>
internal static class Trial
{
    private static readonly int _everyKind = 1023;

    /// <summary>From now on the unit has this value, whatever is written.</summary>
    public static T With<T>(this T unit, EAttrType key, int value) where T : BaseEntity
    {
        // Other keys keep the value they were read with. A value that has to change during a test,
        // such as Hp, must be set with SetValue instead.
        unit.SignalSet.OnPreGetAttrSignal.AddListener(read => read.Value = read.AttrType == key ? value : read.Value);
        return unit;
    }

    /// <summary>A unit that stands there and does nothing.</summary>
    public static BaseEntity AddDummy(this SmallBattle battle, ECamp camp, int x, int z, int hp = 1000000) =>
        battle.Add(EUnitType.ESummon1, camp, x, z, new AttrData { Hp = hp, Attack = 50000 });

    public static Skillinfo Row(Action<Skillinfo>? change = null)
    {
        Skillinfo row = new()
        {
            Id = 7777777,
            SkillClassify = (int)ESkillClassify.ERoleSkill,
            TargetType1 = (int)ETargetType.EEnemyAll,
            TargetType2 = [_everyKind],
            DamageType = (int)EDamageType.EReal,
            SkillMultiple = 1000,
        };
        // Runs last, so it can override every default above.
        change?.Invoke(row);
        return row;
    }

    public static BaseSkillCtrl Learn(this BaseEntity unit, int slot, Action<Skillinfo> change)
    {
        BaseSkillCtrl skill = SkillManager.instance.CreateSkill(unit, Row(change))!;
        unit.UnitSkill.AddSkill(slot, skill);
        return skill;
    }

    /// <summary>
    /// Id and GroupId depend on the type alone, so two rows of one type share them. AddBuffArgs
    /// gets one 0 for each argument.
    /// </summary>
    public static Buffinfo Buff(EBuffType type, int time = 3000, params int[] args) => new()
    {
        Id = 8000000 + (int)type,
        GroupId = 8000000 + (int)type,
        BuffType = (int)type,
        BuffStackType = (int)EBuffStackType.ESplitAB,
        BuffTime = time,
        BuffInterval = 1000,
        BuffLevel = 1,
        BuffMaxStack = 1,
        BuffArgs = [.. args],
        AddBuffArgs = [.. args.Select(_ => 0)],
        EndConditions = [],
        buffTargetType = [_everyKind],
    };

    /// <summary>
    /// Without a giver the unit counts as its own.
    /// </summary>
    public static BaseBuff? Give(this BaseEntity unit, Buffinfo row, BaseEntity? from = null) =>
        BuffManager.instance.AddBuff(from ?? unit, unit, row);

    public static int Get(this BaseEntity unit, EAttrType key) => unit.UnitAttr.GetValue(key);
}
