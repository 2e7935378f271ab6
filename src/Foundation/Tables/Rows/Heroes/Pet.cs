namespace Valley.Foundation;

/// <summary>One row per pet.</summary>
public sealed record Pet : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public int Camp { get; set; }
    [References<Translate>] public int Back { get; set; }

    /// <summary>Petskin ids; the first is the default skin.</summary>
    [References<Petskin>]
    public List<int> PetSkin { get; set; } = [];

    [References<Quality>] public int Quality { get; set; }

    /// <summary>Input of the skill text's value 1 (with SkillValue and SkillMultiple).</summary>
    public int FixationPro { get; set; }

    /// <summary>Input of the skill text's value 1.</summary>
    public int SkillValue { get; set; }

    /// <summary>Skill damage ratio at level 1; input of value 1.</summary>
    public int SkillMultiple { get; set; }

    [References<Skillinfo>] public int Skill { get; set; }

    /// <summary>Input of the skill text's value 2 (with SkillValueGrow and SkillMultipleGrow).</summary>
    public int GrowPro { get; set; }

    /// <summary>Input of value 2.</summary>
    public int SkillValueGrow { get; set; }

    /// <summary>Ratio growth per level, in thousandths of the base ratio; input of value 2.</summary>
    public int SkillMultipleGrow { get; set; }

    [References<Resourcetration>] public int FineArts { get; set; }

    /// <summary>Per-level growth of the first value of the pet skill.</summary>
    [References<Buffinfo>]
    public int buffGrow1 { get; set; }

    /// <summary>Input of the skill text's value 3.</summary>
    public int AtypiaPer1 { get; set; }

    /// <summary>Growth per level, in thousandths, of a parameter of the pet skill; input of value 3.</summary>
    public int buffMultiple1 { get; set; }

    /// <summary>Per-level growth of the second value of the pet skill.</summary>
    [References<Buffinfo>]
    public int buffGrow2 { get; set; }

    /// <summary>Input of the skill text's value 4.</summary>
    public int AtypiaPer2 { get; set; }

    /// <summary>Growth per level, in thousandths, of a second parameter; input of value 4.</summary>
    public int buffMultiple2 { get; set; }
}
