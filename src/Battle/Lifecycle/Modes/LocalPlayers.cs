/*
 * Makes up players for battles without a server and lets their heroes act. Create fills in
 * defaults, which WearSettings and UnlockAllSkills then change in place, while Operate passes an
 * operation straight to the current sink.
 */
namespace Valley.Battle;

/// <summary>The players that the offline modes make up themselves.</summary>
public static class LocalPlayers
{
    public const int MainUid = 1005;
    public const int Seed = 100000;

    private const int Trophies = 100;
    private const int TowerSkin = 101;

    /// <summary>
    /// The skin must belong to the hero: FirstSkinOf(1001) is 101. Whoever changes one has to
    /// change the other.
    /// </summary>
    public static PlayerInfo Create(int uid, string name, int camp, int chairId) => new()
    {
        Uid = uid,
        Nickname = name,
        Camp = camp,
        ChairId = chairId,
        HeroId = 1001,
        HeroSkinId = 101,
        Score = Trophies,
        TowerSkinId = TowerSkin,
    };

    /// <summary>Heroes and pets are numbered alike: 1003 begins with skin 301.</summary>
    public static int FirstSkinOf(int id) => (id - 1000) * 100 + 1;

    /// <summary>
    /// Any camp other than blue gets blue as its enemy.
    /// </summary>
    public static int EnemyCamp(SandboxSettings sandbox) =>
        sandbox.Camp == (int)ECamp.EBlue ? (int)ECamp.ERed : (int)ECamp.EBlue;

    /// <summary>
    /// Replaces hero and pet only; uid, name, camp and seat stay as they were.
    /// </summary>
    public static void WearSettings(PlayerInfo player, SandboxSettings sandbox)
    {
        player.HeroId = sandbox.HeroId;
        player.HeroSkinId = sandbox.HeroSkinId;
        player.HeroLevel = sandbox.HeroLevel;
        player.PetId = sandbox.PetId;
        player.PetSkinId = sandbox.PetSkinId;
        player.PetLevel = sandbox.PetLevel1;
    }

    public static void UnlockAllSkills(PlayerInfo player)
    {
        foreach (Foundation.Skillinitiative row in TableBattleTool.GetSkillInitiativeList() ?? [])
        {
            player.UnLockedActiveSkills.Add(row.Skill);
        }
    }

    /// <summary>Sends an operation for a hero without a player, the way every player's operations go.</summary>
    public static void Operate(int uid, InputType type, int arg1 = 0, int arg2 = 0)
    {
        if (BattleScene.instance.GetHeroEntityByServerId(uid) is null) return;
        // Nothing is queued here as it is in Request: LocalNetSys takes one operation per uid and
        // frame, so a second one is lost. The current frame is stamped on it because stale
        // operations are dropped.
        InputSys.instance.GetMsgExecute?.ReqOperate(FrameSyncSys.instance.CurFrame,
            new OperateData { EntityId = uid, Act = type, Arg1 = arg1, Arg2 = arg2 });
    }
}
