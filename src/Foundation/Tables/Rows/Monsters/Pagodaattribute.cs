namespace Valley.Foundation;

/// <summary>One row per turret (the hero's Fortress).</summary>
public sealed record Pagodaattribute : ITableRow
{
    /// <summary>Turret id.</summary>
    public int Id { get; set; }

    public int Name { get; set; }
    public int AttackTyp { get; set; }

    /// <summary>Hit points.</summary>
    public int Hp { get; set; }

    public int Attack { get; set; }
    public int AttackSpeed { get; set; }
    public int PhysicalDefense { get; set; }
    public int MagicDefense { get; set; }

    /// <summary>Hit points per fight-power point.</summary>
    public int HpFight { get; set; }

    /// <summary>Attack per fight-power point.</summary>
    public int AttackFight { get; set; }

    /// <summary>Physical defence per fight-power point.</summary>
    public int PhysicalDefFight { get; set; }

    /// <summary>Magic defence per fight-power point.</summary>
    public int MagicDefFight { get; set; }

    /// <summary>Attack speed per fight-power point.</summary>
    public int AttackSpeedFight { get; set; }

    public int Skin { get; set; }
    public int PagodaDescription { get; set; }
    [References<Skillinfo>] public int PagodaSkill { get; set; }
}
