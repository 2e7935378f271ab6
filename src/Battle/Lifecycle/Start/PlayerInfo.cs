using CsMsg;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One player of a battle.</summary>
public sealed class PlayerInfo
{
    public PlayerInfo()
    {
    }

    public PlayerInfo(s2c_onGameStart.Types.playerInfo player)
    {
        Uid = player.Uid;
        Nickname = player.Nickname;
        HeroId = player.HeroId;
        HeroSkinId = player.HeroSkinId;
        HeroLevel = player.HeroLv;
        TowerSkinId = player.TowerSkinId;
        PetId = player.PetId;
        PetSkinId = player.PetSkinId;
        PetLevel = player.PetLv;
        Score = player.Score;
        ChairId = player.ChairId;
        Camp = player.Camp;
        FrameID = player.FrameId;
        UnLockedActiveSkills.AddRange(player.UnlockedSkill);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"角色Uid{Uid}的战场技能随机池子 {Json.Write(UnLockedActiveSkills)}", "yellow", LogType.UI);
    }

    public int Uid { get; set; }

    public string Nickname { get; set; } = "";

    public int HeroId { get; set; }

    public int HeroSkinId { get; set; }

    public int HeroLevel { get; set; }

    public int TowerSkinId { get; set; }

    public int PetId { get; set; }

    public int PetSkinId { get; set; }

    public int PetLevel { get; set; }

    /// <summary>Trophies.</summary>
    public int Score { get; set; }

    /// <summary>The seat in the room. The place at the start of a battle follows <see cref="BattleChairId"/>.</summary>
    public int ChairId { get; set; }

    public int Camp { get; set; }

    public int FrameID { get; set; }

    /// <summary>0, 1, 2 within the camp, set when the battle loads.</summary>
    public int BattleChairId { get; set; }

    /// <summary>The battle skills that this player may be offered beside those open to all.</summary>
    public List<int> UnLockedActiveSkills { get; } = [];

    public s2c_onGameStart.Types.playerInfo ToMessage() => new()
    {
        Uid = Uid,
        Nickname = Nickname,
        HeroId = HeroId,
        HeroSkinId = HeroSkinId,
        HeroLv = HeroLevel,
        TowerSkinId = TowerSkinId,
        PetId = PetId,
        PetSkinId = PetSkinId,
        PetLv = PetLevel,
        Score = Score,
        ChairId = ChairId,
        Camp = Camp,
        FrameId = FrameID,
        UnlockedSkill = { UnLockedActiveSkills },
    };
}
