/*
 * Checks what a hero may choose as he gains levels: passives first, a battle skill at level 5 and
 * later its reinforcements. Gain raises the level without letting time pass, so several offers can
 * be due at once. battle.Run then opens them one after another, the next only when the last has
 * been answered or has run out. The show signals deliver the rows, and the Select methods take an
 * index into them.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>The choices of a hero at each level.</summary>
public class OfferTests
{
    /// <summary>
    /// An offer may need two different rows of one family and one of another, so a single row per
    /// family wouldn't do.
    /// </summary>
    private static readonly List<int> _pool = [10001, 10002, 10003, 20001, 20002, 20003, 30001, 30002, 30003];

    [Fact]
    public void TheFirstLevelsOfferOnePassiveOfEachFamily()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        List<string> offers = [];
        hero.SignalSet.OnShowPassiveSkillSignal.AddListener(rows => offers.Add(string.Join("", rows.Select(row => row.Variety))));
        Gain(hero, 4);
        battle.Run(50);
        // A battle skill can't be picked while passives are offered, and index 3 lies beyond the
        // three rows. Both calls leave the offer open.
        hero.UnitSkill.SelectBattleSkill(0);
        hero.UnitSkill.SelectPassiveSkill(3);
        Assert.Equal(UnitSkill.ESelectSkill.EPassiveSkill, hero.UnitSkill.CurSelectSkill);
        for (int pick = 0; pick < 3; pick++)
        {
            hero.UnitSkill.SelectPassiveSkill(pick);
            battle.Run(50);
        }

        Assert.Equal(["132", "132", "132"], offers);
        Assert.Equal(3, hero.UnitSkill.PassiveSkills.Count);
        Assert.Equal(UnitSkill.ESelectSkill.ENone, hero.UnitSkill.CurSelectSkill);
    }

    /// <summary>Picks in the order of the offer: attack, hit points, defence.</summary>
    [Theory]
    [InlineData("000", "11?")]
    [InlineData("002", "11?")]
    [InlineData("112", "33?")]
    [InlineData("012", "123")]
    public void TheFamilyPickedTwiceLeadsTheBattleSkills(string picks, string families)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitSkill.SetActiveSkillRandomPool(_pool);
        List<Skillinitiative> offer = [];
        hero.SignalSet.OnShowBattleSkillSignal.AddListener(offer.AddRange);
        Gain(hero, 5);
        // The passives are offered with the families 1, 3, 2, so pick 1 means family 3: the picks
        // 112 take it twice, and the battle skills begin with 33. An offer opens only as time
        // passes, hence the step before each pick.
        foreach (char pick in picks)
        {
            battle.Run(50);
            hero.UnitSkill.SelectPassiveSkill(pick - '0');
        }

        battle.Run(50);
        string seen = string.Concat(offer.Select(row => row.Variety));
        Assert.Equal(families, families[2] == '?' ? seen[..2] + '?' : seen);
        Assert.Equal(3, offer.DistinctBy(row => row.Id).Count());
        if (families[2] == '?') Assert.NotEqual(seen[0], seen[2]);

        hero.UnitSkill.SelectBattleSkill(1);
        Assert.Equal(offer[1].Skill, hero.UnitSkill.GetSkill(UnitSkill.BattleSkillSlot)!.Id);
    }

    [Fact]
    public void AnUnansweredOfferIsPickedByLotAfterTenSeconds()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        int last = 0;
        hero.SignalSet.OnUpdatePassiveCountDownSignal.AddListener(left => last = left);
        Gain(hero, 3);
        battle.Run(50);
        // The count-down tells hundredths of a second: 10 s are 1000, less 5 for the first 50 ms.
        Assert.Equal(995, last);
        int draws = PvpTool.DrawCount;
        battle.Run(9900);
        Assert.Equal((0, 5), (hero.UnitSkill.PassiveSkills.Count, last));
        battle.Run(50);
        // The lot costs exactly one draw, and the second offer opens a step later with a full
        // count-down.
        Assert.Equal((1, draws + 1), (hero.UnitSkill.PassiveSkills.Count, PvpTool.DrawCount));
        battle.Run(50);
        Assert.Equal(995, last);
    }

    [Fact]
    public void TwoReinforcementsOfTheBattleSkillAreLearned()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitSkill.SetActiveSkillRandomPool(_pool);
        List<int> offered = [];
        hero.SignalSet.OnShowReinforceSkillSignal.AddListener(rows => offered.AddRange(rows.Select(row => row.Id)));
        Gain(hero, 15);
        // Nobody answers, so each offer runs out after 10 s. The 14 levels from 2 to 15 bring 11
        // passives, the battle skill and 2 reinforcements, which fit into 150 s.
        battle.Run(15 * 10000);

        BaseBattleActiveSkillCtrl skill = (BaseBattleActiveSkillCtrl)hero.UnitSkill.GetSkill(UnitSkill.BattleSkillSlot)!;
        int[] picked = [.. hero.UnitSkill.SkillReinforces.Select(row => row.Id)];
        Assert.Equal(2, picked.Distinct().Count());
        // The remainder turns an id into an index from 0 to 4: id 7, for example, gives 1.
        Assert.Equal(picked.Select(id => skill.GetReinforBuffId((id - 1) % 5)), skill.GetLearnBattleActiveIds());
        Assert.Equal(6, offered.Count);
        Assert.DoesNotContain(picked[0], offered[3..]);
        Assert.Equal(11, hero.UnitSkill.PassiveSkills.Count);
    }

    [Fact]
    public void TheTutorialHandsOverWhatIsOffered()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        int[] ids = [.. TableBattleTool.GetSkillBattleGroundByClassify(1).Take(3).Select(row => row.Id)];
        List<int> offered = [];
        hero.SignalSet.OnShowPassiveSkillSignal.AddListener(rows => offered.AddRange(rows.Select(row => row.Id)));
        hero.UnitSkill.TakeOverTuijianPassiveSkillControl(2, ids[2], ids[0], ids[1]);
        // This second call changes nothing: the rows of the first are shown, in the order they
        // were given.
        hero.UnitSkill.TakeOverTuijianPassiveSkillControl(2, 1, 1, 1);
        Gain(hero, 4);
        battle.Run(50);
        Assert.Equal([ids[2], ids[0], ids[1]], offered);
        hero.UnitSkill.SelectPassiveSkill(0);
        hero.UnitSkill.RecoverAutoTuijianTuijianPassiveSkill();
        battle.Run(50);
        Assert.Equal(6, offered.Count);
    }

    /// <summary>
    /// Writes every level in turn up to and including the given one, so that none is skipped on the
    /// way. A level already reached changes nothing.
    /// </summary>
    private static void Gain(HeroEntity hero, int level)
    {
        for (int next = hero.Get(EAttrType.Level) + 1; next <= level; next++) hero.UnitAttr.SetValue(EAttrType.Level, next);
    }
}
