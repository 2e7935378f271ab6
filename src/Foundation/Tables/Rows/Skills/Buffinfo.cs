namespace Valley.Foundation;

/// <summary>One row per buff (status effect) of the battle.</summary>
public sealed record Buffinfo : ITableRow
{
    public int Id { get; set; }

    /// <summary>Text label used in log lines.</summary>
    public string sss1 { get; set; } = "";

    public string sss2 { get; set; } = "";

    /// <summary>Stacking group.</summary>
    public int GroupId { get; set; }

    [References<Translate>] public int BuffName { get; set; }
    [References<Translate>] public int BuffDesc { get; set; }

    /// <summary>Rule when the target already holds buffs of the same group: 0 and 5 drop the new buff, 1 removes the held ones, 2 removes them and keeps the longest time, 3 keeps both, 4 drops the new buff unless it is stronger than all held ones (then removes them).</summary>
    public int BuffStackType { get; set; }

    /// <summary>Highest stack count.</summary>
    public int BuffMaxStack { get; set; }

    public int BuffTriggerStack { get; set; }

    /// <summary>Non-zero: a beneficial buff.</summary>
    public int IsGainBuff { get; set; }

    /// <summary>When a skill with this row among its `BuffIds` gives it: 1 to the caster with the cast, 3 just before, 4 to whom it hits. With any other number only the skill's class does.</summary>
    public int BuffPriority { get; set; }

    public List<int> EndConditions { get; set; } = [];

    /// <summary>Duration; negative: endless.</summary>
    public int BuffTime { get; set; }

    /// <summary>Interval of periodic effects.</summary>
    public int BuffInterval { get; set; }

    /// <summary>Radius of a halo effect.</summary>
    public int HaloRadius { get; set; }

    public List<int> BuffTarget { get; set; } = [];

    /// <summary>Unit types the buff applies to.</summary>
    public List<int> buffTargetType { get; set; } = [];

    public int IsBind { get; set; }
    [References<Resourcetration>] public int BuffEffect { get; set; }

    /// <summary>Where the effect hangs on the model (0 or less: none).</summary>
    public int HangPoint { get; set; }

    [References<Resourcetration>] public int BuffIcon { get; set; }
    public int BuffIcon1 { get; set; }
    public int BuffIconVisible { get; set; }
    public int BuffSignVisible { get; set; }
    public int BuffMusic { get; set; }

    /// <summary>Added duration per level above 1.</summary>
    public int AddBuffTime { get; set; }

    /// <summary>Registration tag of the buff class that implements it. 0: no buff, but numbers that a skill reads from `BuffArgs`.</summary>
    public int BuffType { get; set; }

    /// <summary>Arguments of the buff class (their meaning depends on BuffType).</summary>
    public List<int> BuffArgs { get; set; } = [];

    /// <summary>Level; arguments grow with it.</summary>
    public int BuffLevel { get; set; }

    /// <summary>Added value per level above 1, one per argument.</summary>
    public List<int> AddBuffArgs { get; set; } = [];

    /// <summary>Delay before the effect is removed at the end.</summary>
    public int BuffDestroyDelayTime { get; set; }
}
