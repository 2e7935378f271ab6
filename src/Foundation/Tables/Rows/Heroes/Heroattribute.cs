namespace Valley.Foundation;

/// <summary>Hero attributes by hero and level.</summary>
public sealed record Heroattribute : ITableRow
{
    public int Id { get; set; }
    [References<Hero>] public int HeroId { get; set; }
    public int Level { get; set; }
    public string sss { get; set; } = "";

    /// <summary>Attack at that level.</summary>
    public int Attack { get; set; }

    /// <summary>Hit points at that level.</summary>
    public int Hp { get; set; }

    /// <summary>Attack speed at that level.</summary>
    public int AttackSpeed { get; set; }

    /// <summary>Move speed at that level.</summary>
    public int Speed { get; set; }

    /// <summary>Physical defence at that level.</summary>
    public int PhysicalDefense { get; set; }

    /// <summary>Magic defence at that level.</summary>
    public int MagicDefense { get; set; }
}
