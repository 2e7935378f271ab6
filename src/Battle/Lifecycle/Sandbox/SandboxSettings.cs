namespace Valley.Battle;

/// <summary>What a battle started on its own is told by the person who tests: heroes, pets and what they try out.</summary>
public sealed record SandboxSettings
{
    public int HeroId { get; set; } = 1001;

    public int HeroSkinId { get; set; } = 101;

    public int HeroLevel { get; set; } = 1;

    public int Camp { get; set; } = 1;

    public int PetId { get; set; } = 1001;

    public int PetSkinId { get; set; } = 101;

    public int PetLevel1 { get; set; } = 1;

    public int PetId2 { get; set; } = 1001;

    public int PetSkinId2 { get; set; } = 101;

    public int PetLevel2 { get; set; } = 1;

    /// <summary>
    /// The skill that the player's hero has in the place of his battle skill from the start: a battle skill, or any other.
    /// 0 leaves it to the offers.
    /// </summary>
    public int BattleActiveSkill { get; set; }

    /// <summary>Which of its reinforcements he has learned, 1 to 5.</summary>
    public List<int> BattleSkillReinforces { get; set; } = [];

    /// <summary>His skills are ready again at once.</summary>
    public bool IsTestSkillCd0 { get; set; }

    /// <summary>Five test heroes walk to and fro.</summary>
    public bool IsTestMoveWood { get; set; }

    /// <summary>Two test heroes attack.</summary>
    public bool IsTestAttack { get; set; }

    public bool IsTestAICastPagoda { get; set; }

    public bool IsTestPagodaPaper { get; set; }

    public int PaperDataIndex1 { get; set; }

    public int PaperDataIndex2 { get; set; }

    public int PaperDataIndex3 { get; set; }

    /// <summary>The buff that the space key gives, and to which unit.</summary>
    public int BuffId { get; set; }

    public int TargetUid { get; set; } = 1005;
}
