/*
 * Sets up and drives a battle that needs no lobby: ten players are made from the sandbox settings,
 * placed when the battle starts and put through tests in its first frame. GetLoadData makes the
 * players, OnStart places their heroes, OnFrameSyncUpdate runs the tests, and GiveTestBuff sends a
 * local input that comes back in OnLocalInput. Heroes are looked up by uid each time, and one that
 * isn't found is passed over.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The sandbox: the player's hero among nine others that stand, walk or strike as the settings say.</summary>
public sealed partial class Local3v3GameSystem : ThreeAgainstThreeGameSystem
{
    private const int PatrolUid1 = 2001;
    private const int PatrolUid2 = 2002;
    private const int PatrolUid3 = 2003;

    /// <summary>
    /// Fetched from the running battle at each use, so no settings of an earlier battle are held
    /// here.
    /// </summary>
    private static SandboxSettings Sandbox => MobaGameSys.instance.Sandbox;

    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(LocalPlayers.MainUid);
        return LoadData(LocalPlayers.Seed, CreatePlayers());
    }

    /// <summary>The first-frame tests come before the timers and cores of that frame.</summary>
    public override void OnFrameSyncUpdate()
    {
        if (FrameSyncSys.instance.CurFrame == 1) RunFirstFrameTests();
        base.OnFrameSyncUpdate();
    }

    public override void OnLocalInput(ELocalInput input, int arg1, int arg2)
    {
        // Target and buff come as arguments and not from the settings, so a replay gives the same
        // buff to the same unit.
        if (input != ELocalInput.TestBuff) return;
        // The number is tried as an entity id first and as a player's uid second; if both exist,
        // the entity wins.
        BaseEntity? target = BattleScene.instance.GetEntityById(arg1) ?? Hero(arg1);
        if (target is not null) BuffManager.Inst.AddBuff(NaturalEntity.Get(), target, arg2);
        else Log.Error("Buff目标Uid输入错误");
    }

    /// <summary>The key of the sandbox has been let go.</summary>
    public void GiveTestBuff() => InputSys.instance.ReqLocalInput(ELocalInput.TestBuff, Sandbox.TargetUid, Sandbox.BuffId);

    protected override void OnStart()
    {
        // Moved first, so that whatever the base starts finds the heroes in their places.
        PlaceHeroes();
        base.OnStart();
    }

    private static HeroEntity? Hero(int uid) => BattleScene.instance.GetHeroEntityByServerId(uid);

    private static List<PlayerInfo> CreatePlayers()
    {
        // 1006, 1007 and the patrols always take the side against the player, while 1001 to 1004
        // keep camps 1 and 2 whatever the settings say.
        int enemy = LocalPlayers.EnemyCamp(Sandbox);
        PlayerInfo main = LocalPlayers.Create(LocalPlayers.MainUid, "操作者1005", Sandbox.Camp, 5);
        LocalPlayers.WearSettings(main, Sandbox);
        LocalPlayers.UnlockAllSkills(main);

        List<PlayerInfo> players =
        [
            WithPet1(LocalPlayers.Create(1001, "玩家1001", 1, 1)),
            WithPet1(LocalPlayers.Create(1002, "玩家1002", 2, 2)),
            WithPet2(LocalPlayers.Create(1003, "木桩1003", 1, 3)),
            WithPet2(LocalPlayers.Create(1004, "木桩1004", 2, 4)),
            main,
            WithPet2(LocalPlayers.Create(1006, "木桩1006", enemy, 6)),
            WithPet2(LocalPlayers.Create(1007, "木桩1007", enemy, 7)),
            WithPet2(LocalPlayers.Create(PatrolUid1, "木桩2001", enemy, 8)),
            WithPet2(LocalPlayers.Create(PatrolUid2, "木桩2002", enemy, 9)),
            WithPet2(LocalPlayers.Create(PatrolUid3, "木桩2003", enemy, 9)),
        ];
        // Index 1 is player 1002, so this depends on the order of the list above. Only the pet's
        // id is replaced; skin and level stay as WithPet1 set them.
        players[1].PetId = Sandbox.PetId2;
        return players;
    }

    /// <summary>
    /// Changes the player it is given and returns the same one, so that it can wrap Create inside
    /// the list.
    /// </summary>
    private static PlayerInfo WithPet1(PlayerInfo player)
    {
        player.PetId = Sandbox.PetId;
        player.PetSkinId = Sandbox.PetSkinId;
        player.PetLevel = Sandbox.PetLevel1;
        return player;
    }

    private static PlayerInfo WithPet2(PlayerInfo player)
    {
        player.PetId = Sandbox.PetId2;
        player.PetSkinId = Sandbox.PetSkinId2;
        player.PetLevel = Sandbox.PetLevel2;
        return player;
    }

    private void PlaceHeroes()
    {
        // 1003 and 1004 start at x 0, the right end of their Shuttle walk, and so go left first.
        Place(1003, 0, 21500, life: 500);
        Place(1004, 0, -21500, life: 500);
        MakeTough(1001, 25600, -500);
        MakeTough(1002, 25000, 500);
        Place(1006, 17000, 22500);
        Place(1007, 18000, 22000);
        // Standing on his start, a patrol finds himself there at his first Walk and turns towards
        // the other end.
        foreach (Patrol patrol in _patrols) Hero(patrol.Uid)?.SetLogicPos(patrol.Start);
    }

    private static void Place(int uid, int x, int z, int life = 1000)
    {
        if (Hero(uid) is not { } hero) return;
        hero.SetLogicPos(new SVector3(x, 0, z));
        // Life is in thousandths of the limit: 500 leaves half, and 1000 leaves the points
        // untouched. The product needs a long, since 100000000 * 750 is far beyond an int.
        if (life < 1000) hero.UnitAttr.SetValue(EAttrType.Hp, (int)((long)hero.UnitAttr.GetValue(EAttrType.HpLimit) * life / 1000));
    }

    private static void MakeTough(int uid, int x, int z)
    {
        // The limit is raised before Place, which reckons the life points from it; the other way
        // round he would get three quarters of the old limit.
        Hero(uid)?.UnitAttr.SetValue(EAttrType.HpLimitAdd, 100000000);
        Place(uid, x, z, life: 750);
    }

    private static void RunFirstFrameTests()
    {
        if (Hero(LocalPlayers.MainUid) is { } hero) PrepareSkills(hero.UnitSkill);
        if (Sandbox.IsTestPagodaPaper)
        {
            foreach (int paper in new[] { Sandbox.PaperDataIndex1, Sandbox.PaperDataIndex2, Sandbox.PaperDataIndex3 })
            {
                // The first index of 0 or less ends the list: 5, 0, 7 gives only paper 5.
                if (paper <= 0) break;
                Hero(LocalPlayers.MainUid)?.AddPaperId(paper);
            }
        }

        if (!Sandbox.IsTestAICastPagoda) return;
        Hero(1003)?.UnitSkill.CastSkill(4, 0, 0);
        Hero(1004)?.UnitSkill.CastSkill(4, 0, 0);
    }

    private static void LearnSkill(UnitSkill skills)
    {
        // A skill from the initiative list is learned as a battle skill, with its reinforcements.
        // Any other that the skill table knows is put straight into the battle slot without them,
        // and an unknown one changes nothing.
        if (TableBattleTool.GetSkillInitiativeList()?.Find(static row => row.Skill == Sandbox.BattleActiveSkill) is not { } row)
        {
            if (TableBattleTool.GetSkillInfoDataById(Sandbox.BattleActiveSkill) is { } skill)
                skills.AddSkill(UnitSkill.BattleSkillSlot, SkillManager.Inst.CreateSkill(skills.Master, skill));
            return;
        }

        skills.LearnBattleSkill(row);
        List<Skillreinforce> reinforcements = TableBattleTool.GetSkillReinforceByClassify(row.Skill);
        foreach (int number in Sandbox.BattleSkillReinforces)
        {
            // The settings count from 1 and the list from 0, so 1 takes the first reinforcement;
            // numbers outside the list are passed over.
            if (number >= 1 && number <= reinforcements.Count) skills.LearnReinforcement(reinforcements[number - 1]);
        }
    }

    private static void PrepareSkills(UnitSkill skills)
    {
        // Learned before the loop below, so that its cooldown is set to 0 like the others.
        if (Sandbox.BattleActiveSkill > 0) LearnSkill(skills);
        if (!Sandbox.IsTestSkillCd0) return;
        for (int slot = 0; slot < UnitSkill.SlotCount; slot++)
        {
            if (skills.GetSkill(slot) is { } skill) skill.SkillCoolBase = 0;
        }
    }
}
