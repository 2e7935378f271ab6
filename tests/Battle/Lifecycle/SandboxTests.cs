/*
 * Checks that the settings of the sandbox battle take effect, and that they do so through logic
 * frames, so that a recording contains them. Begin starts the battle with the given
 * SandboxSettings, ScriptedBattle.Step moves its clock on, and Hero finds a unit by its server id.
 * The tests step up to a point in time and then look at the heroes.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class SandboxTests
{
    private static readonly int[] _walkers = [1003, 1004, 2001, 2002, 2003];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheTestHeroesWalkOnlyWhenTheyAreTold(bool areTold)
    {
        using Headless around = new();
        Begin(new SandboxSettings { IsTestMoveWood = areTold });
        Dictionary<int, HashSet<int>> places = _walkers.ToDictionary(uid => uid, uid => new HashSet<int>());
        while (FrameSyncSys.time < 12000)
        {
            ScriptedBattle.Step();
            // Dividing by 1000 sorts places into bands: 4200 and 4900 both give 4. Small shifts
            // within a band do not count, and a second band means that the hero walked.
            foreach (int uid in _walkers) places[uid].Add(Hero(uid).LogicPos.x / 1000);
        }

        Assert.All(places, walked => Assert.Equal(areTold, walked.Value.Count > 1));
    }

    [Fact]
    public void AttacksBlueprintsSkillsAndTheKeyReachTheBattleThroughItsFrames()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("sandbox-");
        using (new Headless(folder.FullName))
        {
            Begin(new SandboxSettings
            {
                IsTestAttack = true,
                IsTestPagodaPaper = true,
                PaperDataIndex1 = 2,
                PaperDataIndex2 = 1,
                BuffId = 3103,
                BattleActiveSkill = 10005,
                BattleSkillReinforces = [2, 5],
            });
            // Taken before the first step, so that a blow in any later frame shows as a loss.
            int before = Hero(1002).UnitAttr.GetStored(EAttrType.Hp);
            while (FrameSyncSys.time < 3000) ScriptedBattle.Step();
            Assert.True(Hero(1002).UnitAttr.GetStored(EAttrType.Hp) < before);
            Assert.Equal([2, 1], Hero(1005).GetPaperList());
            Assert.Equal(10005, Hero(1005).UnitSkill.GetSkill(UnitSkill.BattleSkillSlot)!.Id);
            Assert.Equal([10005, 10005], Hero(1005).UnitSkill.SkillReinforces.Select(row => row.Genera));

            int buffs = Hero(1005).UnitBuff.Count;
            ((Local3v3GameSystem)MobaGameSys.instance.GameSystem!).GiveTestBuff();
            // The call itself changes nothing: the buff comes with one of the next frames, and the
            // count rises only after some steps.
            Assert.Equal(buffs, Hero(1005).UnitBuff.Count);
            while (FrameSyncSys.time < 3200) ScriptedBattle.Step();
            Assert.Equal(buffs + 1, Hero(1005).UnitBuff.Count);
        }

        // Leaving the block above has unloaded the battle, so its one recording can be read. No
        // settings are passed here; the replay can match only if their effects come out of the
        // recording.
        using (new Headless()) Assert.Null(Replay.Read(folder.GetFiles().Single().FullName).Play());
        folder.Delete(recursive: true);
    }

    [Fact]
    public void AnySkillCanBeTried()
    {
        using Headless around = new();
        Begin(new SandboxSettings { BattleActiveSkill = 1003 });
        while (FrameSyncSys.time < 200) ScriptedBattle.Step();
        Assert.Equal(1003, Hero(1005).UnitSkill.GetSkill(UnitSkill.BattleSkillSlot)?.Id);
    }

    private static void Begin(SandboxSettings settings) => ScriptedBattle.Begin(EBattleMode.EDefault, sandbox: settings);

    private static HeroEntity Hero(int uid) => BattleScene.instance.GetHeroEntityByServerId(uid)!;
}
