/*
 * Holds one player's results, filled from the server's game-over message or set property by
 * property after the empty constructor. The numbers are copied as they come, with no conversion or
 * check.
 */
using CsMsg;

namespace Valley.Battle;

/// <summary>What one player did in a battle, as the result screens show it.</summary>
public sealed class PlayerBattleData
{
    /// <summary>
    /// Has to be written out, because a class with another constructor gets no empty one by itself.
    /// </summary>
    public PlayerBattleData()
    {
    }

    public PlayerBattleData(c2s_info_game_gameOver.Types.I_gameOverUserInfo user)
    {
        // A message without player info leaves the empty PlayerInfo from the property's
        // initializer, which runs before this body, so readers don't meet null.
        if (user.PlayerInfo is not null) PlayerInfoData = new PlayerInfo(user.PlayerInfo);
        KillCount = user.Kill;
        DieCount = user.Die;
        DoubleKillCount = user.Kill2;
        TripleKillCount = user.Kill3;
        GodLikeCount = user.KillGod;
        ToppleTowersCount = user.TowersCount;
        HeroDamage = user.Damage;
        HeroTakeDamage = user.TakeDamage;
        GoldCount = user.GoldCount;
        // The ids are copied into lists this object owns, so later changes to the message's lists
        // don't show here.
        DwgList.AddRange(user.PaperList);
        ActiveSkillList.AddRange(user.ActiveSkill);
        PassiveSkillList.AddRange(user.PassiveSkill);
        AddScore = user.AddScore;
        AddMinerExp = user.AddMinerExp;
        AddHeroExp = user.AddHeroExp;
    }

    public PlayerInfo PlayerInfoData { get; set; } = new();

    public int KillCount { get; set; }

    public int DieCount { get; set; }

    public int DoubleKillCount { get; set; }

    public int TripleKillCount { get; set; }

    public int GodLikeCount { get; set; }

    public int ToppleTowersCount { get; set; }

    public int HeroDamage { get; set; }

    public int HeroTakeDamage { get; set; }

    public int GoldCount { get; set; }

    /// <summary>Blueprints, rows of `Skillpagoda`.</summary>
    public List<int> DwgList { get; } = [];

    /// <summary>First the battle skill, then its reinforcements.</summary>
    public List<int> ActiveSkillList { get; } = [];

    public List<int> PassiveSkillList { get; } = [];

    public int AddScore { get; set; }

    public int AddMinerExp { get; set; }

    public int AddHeroExp { get; set; }
}
