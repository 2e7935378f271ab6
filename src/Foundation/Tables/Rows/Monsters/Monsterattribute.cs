namespace Valley.Foundation;

/// <summary>Units that are not heroes: towers, bases, turrets, neutral monsters, totems and scarecrows.</summary>
public sealed record Monsterattribute : ITableRow
{
    /// <summary>Unit id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";
    public int AttackTyp { get; set; }

    /// <summary>Hit points.</summary>
    public int Hp { get; set; }

    /// <summary>Hit points added per level.</summary>
    public int HpUp { get; set; }

    public int Attack { get; set; }

    /// <summary>Attack added per level.</summary>
    public int AttackUp { get; set; }

    public int PhysicalDefense { get; set; }

    /// <summary>Physical defence added per level.</summary>
    public int PhysicalDefenseUp { get; set; }

    public int MagicDefense { get; set; }

    /// <summary>Magic defence added per level.</summary>
    public int MagicDefenseUp { get; set; }

    public int AttackSpeed { get; set; }

    /// <summary>Attack speed added per level.</summary>
    public int AttackSpeedUp { get; set; }

    /// <summary>Experience given to the killer.</summary>
    public int Exp { get; set; }

    /// <summary>Experience added per level.</summary>
    public int Grow { get; set; }

    [References<Skillinfo>] public int Skill01 { get; set; }

    /// <summary>Skillinfo id of the second skill.</summary>
    public int Skill02 { get; set; }

    [References<Translate>] public int Name { get; set; }
    public int Back { get; set; }
    [References<Resourcetration>] public int LowPolygonModel { get; set; }
    public int HighPolygonModel { get; set; }
    [References<Resourcetration>] public int IconResource { get; set; }
    [References<Musicmonster>] public int Music { get; set; }
    public int MoveBool { get; set; }
    public int PatrolBool { get; set; }
    public int Patrol { get; set; }
    public int Condition { get; set; }
    public int MinHp { get; set; }
    public int SwitchMonsterID { get; set; }

    /// <summary>Time until the unit comes back after death.</summary>
    public int RebornTime { get; set; }

    public int RadarRange { get; set; }
}
