namespace Valley.Battle;

/// <summary>What models can do, by the names of their clips.</summary>
public static class Motions
{
    public const string Idle = "idle", Run = "run", Attack = "attack", Skill1 = "skill1", Skill2 = "skill2", Die = "die";

    /// <summary>Outside of battles.</summary>
    public const string Greet = "greet", Stand = "stand", Win = "win", Lose = "lose";

    /// <summary>What paces a clip.</summary>
    public const string MoveSpeed = "MoveSpeed", AttackSpeed = "AttackSpeed";
}
