/*
 * Carries a unit's starting values from whoever creates it to InitAttr. It only holds data and
 * checks nothing, so a property left unset keeps its default: 0 for numbers, null for the name and
 * -1 for the return time. Of fills it from a monster table row and leaves the rest at these
 * defaults.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>With what a unit begins.</summary>
public sealed class AttrData
{
    public int Hp { get; set; }

    public int Attack { get; set; }

    public int DefensePhysical { get; set; }

    public int DefenseMagic { get; set; }

    /// <summary>
    /// Of does not set this, and the 0 that remains is what makes its units stand still.
    /// </summary>
    public int MoveSpeed { get; set; }

    public int AttackSpeed { get; set; }

    public int SkillId1 { get; set; }

    public int SkillId2 { get; set; }

    /// <summary>
    /// Of fills only the first two skills; this one and SkillId5 stay 0 there.
    /// </summary>
    public int SkillId3 { get; set; }

    public int SkillId5 { get; set; }

    public int KilledExp { get; set; }

    /// <summary>Milliseconds until the unit comes back; -1 is never.</summary>
    public int RebornTime { get; set; } = -1;

    public int BattleHpUp { get; set; }

    public int BattleAttackUp { get; set; }

    public int BattleDefPhysicalUp { get; set; }

    public int BattleDefMagicUp { get; set; }

    public int BattleAttackSpeedUp { get; set; }

    /// <summary>
    /// Of takes this from the row's Grow column, unlike the other growth values, whose columns end
    /// in Up.
    /// </summary>
    public int BattleKilledExUp { get; set; }

    public int TemplateId { get; set; }

    public int ServerId { get; set; }

    public int SkinId { get; set; }

    /// <summary>
    /// Null for units made by Of, so readers must allow for a missing name.
    /// </summary>
    public string? NickName { get; set; }

    /// <summary>A building, guard or monster as its table row describes it; it stands still and does not return.</summary>
    public static AttrData Of(Monsterattribute row) => new()
    {
        TemplateId = row.Id,
        Hp = row.Hp,
        Attack = row.Attack,
        AttackSpeed = row.AttackSpeed,
        DefensePhysical = row.PhysicalDefense,
        DefenseMagic = row.MagicDefense,
        SkillId1 = row.Skill01,
        SkillId2 = row.Skill02,
        KilledExp = row.Exp,
        BattleHpUp = row.HpUp,
        BattleAttackUp = row.AttackUp,
        BattleAttackSpeedUp = row.AttackSpeedUp,
        BattleDefPhysicalUp = row.PhysicalDefenseUp,
        BattleDefMagicUp = row.MagicDefenseUp,
        BattleKilledExUp = row.Grow,
    };
}
