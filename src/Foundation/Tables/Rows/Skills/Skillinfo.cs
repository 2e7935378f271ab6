namespace Valley.Foundation;

/// <summary>One row per skill controller of the battle (normal attacks, hero skills, pet skills, battle skills, turret skills).</summary>
public sealed record Skillinfo : ITableRow
{
    public int Id { get; set; }

    /// <summary>Text label used in a log line of the cast.</summary>
    public string sss { get; set; } = "";

    public string sss1 { get; set; } = "";
    [References<Translate>] public int SkillName { get; set; }
    [References<Translate>] public int SkillDescribe { get; set; }
    [References<Resourcetration>] public int SkillIcon { get; set; }

    /// <summary>Base cool-down.</summary>
    public int SkillCooling { get; set; }

    /// <summary>Damage type of the skill's hits.</summary>
    public int DamageType { get; set; }

    /// <summary>Cast mode; the skill button ignores presses on a skill whose value is 2.</summary>
    public int SkillUse { get; set; }

    /// <summary>Target relation of the skill.</summary>
    public int TargetType1 { get; set; }

    /// <summary>Target priority: unit types in order of preference.</summary>
    public List<int> TargetType2 { get; set; } = [];

    /// <summary>Cast distance (also the normal-attack range shown, divided by 1000, in metres).</summary>
    public int SkillDistance { get; set; }

    /// <summary>Sector angle in degrees.</summary>
    public int SkillRange { get; set; }

    /// <summary>Circle radius.</summary>
    public int SkillRadius { get; set; }

    /// <summary>Registration tag of the skill class that implements it.</summary>
    public int SkillType { get; set; }

    /// <summary>Skill class: 0 normal attack, 2 pet skill; decides the slot and the ability tested before a cast.</summary>
    public int SkillClassify { get; set; }

    public int BulletSize { get; set; }
    public int BulletNum { get; set; }

    /// <summary>Interval between repeated hits or bullets.</summary>
    public int BulletInterval { get; set; }

    public int BulletSpeed { get; set; }

    /// <summary>Lifetime of a bullet or summoned object.</summary>
    public int SummonTime { get; set; }

    /// <summary>Length of the whole cast.</summary>
    public int SkillActTotalTime { get; set; }

    /// <summary>Moment of the hit within the cast.</summary>
    public int SkillAtkTime { get; set; }

    /// <summary>Flat damage.</summary>
    public int SkillValue { get; set; }

    /// <summary>Damage ratio.</summary>
    public int SkillMultiple { get; set; }

    /// <summary>Non-zero: the cast effect follows the model's rotation.</summary>
    public int FollowModelRotation { get; set; }

    [References<Resourcetration>] public int CastEffect { get; set; }

    /// <summary>Where the cast effect hangs on the model (0 or less: none).</summary>
    public int CastHangPointType { get; set; }

    /// <summary>Ground effect (0 or less: none).</summary>
    [References<Resourcetration>]
    public int BulletEffect { get; set; }

    /// <summary>Launch offset x, y, z from the caster (used with at least three entries).</summary>
    public List<int> FlyStartPoint { get; set; } = [];

    /// <summary>Effect on a hit target (0 or less: none).</summary>
    [References<Resourcetration>]
    public int BeHurtEffect { get; set; }

    /// <summary>Where the hit effect hangs: 1 head, 2 foot, otherwise the hit point.</summary>
    public int BeHurtHangPointType { get; set; }

    /// <summary>Cast effect placed at the caster.</summary>
    [References<Resourcetration>]
    public int SpecialEffect { get; set; }

    [References<Buffinfo>] public List<int> BuffIds { get; set; } = [];

    /// <summary>Above 0: the skill can only be cast when a target is found.</summary>
    public int TargetedSpell { get; set; }

    /// <summary>Kind of aiming indicator on the skill button.</summary>
    public int IndicatorType { get; set; }

    /// <summary>Sizes of the aiming indicator.</summary>
    public List<int> IndicatorArg { get; set; } = [];

    /// <summary>Reinforcement 1 (battle skills).</summary>
    [References<Buffinfo>]
    public int ReinforBuff1 { get; set; }

    /// <summary>Reinforcement 2.</summary>
    [References<Buffinfo>]
    public int ReinforBuff2 { get; set; }

    /// <summary>Reinforcement 3.</summary>
    [References<Buffinfo>]
    public int ReinforBuff3 { get; set; }

    /// <summary>Reinforcement 4.</summary>
    [References<Buffinfo>]
    public int ReinforBuff4 { get; set; }

    /// <summary>Reinforcement 5.</summary>
    [References<Buffinfo>]
    public int ReinforBuff5 { get; set; }

    [References<Resourcetration>] public int ShootMusic { get; set; }
    [References<Resourcetration>] public int HitMusic { get; set; }
}
