namespace Valley.Foundation;

/// <summary>One row per hero.</summary>
public sealed record Hero : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public int Camp { get; set; }

    /// <summary>Occupation, 1-based index into the occupation names.</summary>
    public int Occupation { get; set; }

    [References<Translate>] public int Back { get; set; }

    /// <summary>Heroskin ids; the first is the default skin.</summary>
    [References<Heroskin>]
    public List<int> HeroSkin { get; set; } = [];

    [References<Heroicon>] public int FineArts { get; set; }
    public int Fastface { get; set; }
    public int FastMusic { get; set; }
    public int AttackTyp { get; set; }

    /// <summary>As the lobby shows it at level 1; battles take all values from <see cref="Heroattribute"/>.</summary>
    public int Attack { get; set; }

    /// <summary>Move speed.</summary>
    public int Speed { get; set; }

    public int MagicBool { get; set; }
    public string MagicTyp { get; set; } = "";
    public int MagicNum { get; set; }

    /// <summary>Hit points at level 1.</summary>
    public int Hp { get; set; }

    /// <summary>Physical defence at level 1.</summary>
    public int PhysicalDefense { get; set; }

    /// <summary>Magic defence at level 1.</summary>
    public int MagicDefense { get; set; }

    public int AttackSpeed { get; set; }

    /// <summary>Normal attack (slot 0).</summary>
    [References<Skillinfo>]
    public int AttackId { get; set; }

    /// <summary>Hero skill (slot 1).</summary>
    [References<Skillinfo>]
    public int SkillId { get; set; }

    /// <summary>Slot 4.</summary>
    [References<Skillinfo>]
    public int Skill01 { get; set; }

    /// <summary>Hero's turret.</summary>
    [References<Pagodaattribute>]
    public int Fortress { get; set; }

    /// <summary>Tower skin ids of the hero.</summary>
    [References<Personpagodaskin>]
    public List<int> Fortess_Skin { get; set; } = [];

    [References<Publicface>] public List<int> Hero_Face { get; set; } = [];

    /// <summary>Voice line ids of the hero.</summary>
    [References<Musicpublic>]
    public List<int> Hero_Line { get; set; } = [];

    /// <summary>Values of the radar chart.</summary>
    public List<int> SpiderWeb { get; set; } = [];

    public List<int> FightPoint { get; set; } = [];
    public int HpFight { get; set; }
    public int AttackFight { get; set; }
    public int PhysicalDefFight { get; set; }
    public int MagicDefFight { get; set; }
    public int MagicFight { get; set; }
    public int AttackSpeedFight { get; set; }

    /// <summary>Hit points added per level.</summary>
    public int HpUpgrade { get; set; }

    /// <summary>Attack added per level.</summary>
    public int AttackUpgrade { get; set; }

    /// <summary>Physical defence added per level.</summary>
    public int PhysicalDefUpgrade { get; set; }

    /// <summary>Magic defence added per level (lobby attribute display).</summary>
    public int MagicDefUpgrade { get; set; }

    /// <summary>Per-level growth that the battle's hero set-up adds to magic defence.</summary>
    public int MagicUpgrade { get; set; }

    /// <summary>Attack speed added per level.</summary>
    public int AttackSpeedUpgrade { get; set; }

    public int RadarRange { get; set; }
}
