using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>Six scripted heroes at a time try every skill of the game on each other, twice.</summary>
public class EverySkillTests
{
    private const int Time = 90000;
    private const int Level = 10;

    /// <summary>These work by themselves and are never cast in a fight.</summary>
    private static readonly int[] _passive = [20001, 20003, 1014];

    [Fact]
    public void EverySkillIsCastInAFightAndTheSameFightGoesTheSameWay()
    {
        using LogCatcher log = new();
        int[] skills = [.. SqliteHelper.DB.GetTable<Skillinfo>().Where(IsLearned).Select(row => row.Id)];
        HashSet<int> cast = [];
        foreach (int[] group in skills.Chunk(6))
        {
            ulong digest = Fight(group, cast);
            Assert.Equal(digest, Fight(group, cast));
        }

        Assert.Equal([], skills.Except(cast).Except(_passive));
        Assert.Empty(log.Errors);
    }

    private static bool IsLearned(Skillinfo row) =>
        (ESkillClassify)row.SkillClassify is ESkillClassify.ERoleSkill or ESkillClassify.EPetSkill or ESkillClassify.EBattleSkill;

    private static ulong Fight(int[] skills, HashSet<int> cast)
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: skills[0]));
        List<HeroEntity> heroes = BattleScene.instance.AllHeroEntities;
        for (int i = 0; i < skills.Length; i++)
        {
            heroes[i].UnitAttr.SetValue(EAttrType.Exp, TableBattleTool.GetHeroUpgradeExTable()[Level - 1].Experience);
            heroes[i].SetLogicPos(new SVector3(i < 3 ? -3000 : 3000, 0, 2500 * (i % 3 - 1)));
            heroes[i].SignalSet.UseSkillSignal.AddListener(skill => cast.Add(skill.Id));
            Teach(heroes[i], skills[i]);
        }

        BattleState state = new();
        while (FrameSyncSys.time < Time && ScriptedBattle.Step()) state.Take();
        return state.Digest;
    }

    /// <summary>Whatever kind of skill it is, it takes the slot of the battle skill, with all that may be learned for it.</summary>
    private static void Teach(HeroEntity hero, int skillId)
    {
        BaseSkillCtrl skill = SkillManager.instance.CreateSkill(hero, TableBattleTool.GetSkillInfoDataById(skillId)!)!;
        hero.UnitSkill.AddSkill(UnitSkill.BattleSkillSlot, skill);
        for (int i = 0; i < 5; i++) (skill as BaseBattleActiveSkillCtrl)?.AddReinforceSkill(i);
        hero.UnitSkill.GetLearnSkillQueue().Clear();
    }
}
