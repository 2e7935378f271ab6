namespace Valley.Foundation;

/// <summary>Sounds of a monster.</summary>
public sealed record Musicmonster : ITableRow
{
    /// <summary>Sound set id.</summary>
    public int Id { get; set; }

    [References<Resourcetration>] public int DieLine { get; set; }
    [References<Resourcetration>] public int AttackVoice { get; set; }

    /// <summary>Skill 1.</summary>
    [References<Resourcetration>]
    public int Skill01Line { get; set; }

    /// <summary>Sound id of skill 2.</summary>
    public int SKill02Line { get; set; }

    /// <summary>Sound id of interaction 1.</summary>
    public int Interaction01Line { get; set; }

    /// <summary>Sound id of interaction 2.</summary>
    public int Interaction02Line { get; set; }

    /// <summary>Sound id of interaction 3.</summary>
    public int Interaction03Line { get; set; }
}
