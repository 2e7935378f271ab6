namespace Valley.Foundation;

/// <summary>The skill handbook shown in the lobby.</summary>
public sealed record Handbook : ITableRow
{
    /// <summary>Entry id.</summary>
    public int Id { get; set; }

    /// <summary>(entries are also read by it, "SkillId={0}").</summary>
    [References<Skillinfo>]
    public int SkillId { get; set; }

    public string sss { get; set; } = "";

    /// <summary>Handbook page: 1 battle skills, 2 passives, 3 drawings.</summary>
    public int Showpage { get; set; }

    /// <summary>Skill type shown for the entry.</summary>
    public int TellType { get; set; }

    /// <summary>Trophies needed to unlock; 0 or less: unlocked by default (the default skill list).</summary>
    public int SkillReleaseCupsNum { get; set; }

    [References<Resourcetration>] public int Icon { get; set; }
    [References<Resourcetration>] public List<int> IconRelevance { get; set; } = [];
    [References<Translate>] public int Name { get; set; }
    [References<Translate>] public List<int> NameRelevance { get; set; } = [];
    [References<Translate>] public int Explain { get; set; }
    [References<Translate>] public List<int> ExplainRelevance { get; set; } = [];
}
