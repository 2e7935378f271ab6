namespace Valley.Battle;

/// <summary>What one hero has done so far.</summary>
public sealed class BattleHeroData
{
    public int ServerId { get; init; }

    public ECamp Camp { get; init; }

    /// <summary>Written when the report is made.</summary>
    public int Level { get; set; }

    /// <summary>The battle time of each kill.</summary>
    public List<int> KillTimeList { get; } = [];

    /// <summary>When another hero last hurt this one, and which.</summary>
    public int LastBeHurtTime { get; set; } = int.MinValue;

    public int LastBeHurtEntityId { get; set; } = -1;

    /// <summary>Kills since the last death.</summary>
    public int ContinuousKillCount { get; set; }

    public int KillCount { get; set; }

    public int DoubleKillCount { get; set; }

    public int TripleKillCount { get; set; }

    public int DieCount { get; set; }

    public int SuperGodCount { get; set; }

    public int TowerKillCount { get; set; }

    /// <summary>Thousandths of points, dealt to heroes.</summary>
    public int Damage { get; set; }

    /// <summary>Thousandths of points, taken from heroes.</summary>
    public int TakeDamage { get; set; }

    public int BuildCount { get; set; }

    public int UseChatQuick { get; set; }

    public List<int> PaperList { get; } = [];

    public List<int> ActiveSkillList { get; } = [];

    public List<int> PassiveSkillList { get; } = [];

    public bool WasHurtWithin(int time, int now) => LastBeHurtEntityId > 0 && (long)now - LastBeHurtTime <= time;
}
