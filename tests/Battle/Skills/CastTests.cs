/*
 * Checks how a skill cast runs through time: the hit, the end, the cool-down, waiting requests,
 * stuns and the buffs that a cast hands out. A test gives a hero a skill through Learn, hooks
 * listeners onto the signals, casts and then moves the clock with battle.Run. Time stands still
 * between those calls, so the expected times are exact. Listeners have to be attached before the
 * cast whose signals they record.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class CastTests
{
    /// <summary>
    /// With SkillUse 1 attack speed divides both times: at 2000 the hit comes at 400 * 1000 / 2000
    /// = 200 and the end at 500, and the next cast is allowed from the hit on. With SkillUse 0 the
    /// same speed changes nothing, and the next cast has to wait for the end.
    /// </summary>
    [Theory]
    [InlineData(2000, 1, "out 200, end 500, again 200")]
    [InlineData(1000, 1, "out 400, end 1000, again 400")]
    [InlineData(2000, 0, "out 400, end 1000, again 1000")]
    public void AFastAttackHitsAndEndsEarlierAndMayFollowAtOnce(int speed, int use, string expected)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0).With(EAttrType.AtkSpeed, speed);
        BaseSkillCtrl skill = hero.Learn(4, row =>
        {
            row.SkillClassify = (int)ESkillClassify.ENormalSkill;
            row.SkillUse = use;
            row.SkillActTotalTime = 1000;
            row.SkillAtkTime = 400;
        });
        int begin = FrameSyncSys.time, castOut = 0, end = 0, again = 0;
        skill.SignalSet.OnSkillCastOutSignal.AddListener(() => castOut = FrameSyncSys.time - begin);
        skill.SignalSet.OnSkillEndSignal.AddListener(() => end = FrameSyncSys.time - begin);
        skill.CastSkill(0, 0);
        // Steps of 50 ms catch the first moment at which a new cast is allowed. The loop stops
        // once the end listener has written a time.
        while (end == 0)
        {
            battle.Run(50);
            if (again == 0 && skill.CanCastSkill(0, 0)) again = FrameSyncSys.time - begin;
        }

        Assert.Equal(expected, $"out {castOut}, end {end}, again {again}");
    }

    [Fact]
    public void TheCoolDownRunsFromTheStartOfTheCast()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseSkillCtrl skill = hero.Learn(4, row => row.SkillCooling = 10000);
        // The ratio counts in thousandths and comes before the fixed part: 10000 * (1000 - 200) /
        // 1000 + 500 = 8500 ms.
        skill.SkillCoolRatio = -200;
        skill.SkillCoolAdd = 500;
        List<int> left = [];
        int leaves = 0;
        skill.SignalSet.OnUpdateSkillCdSignal.AddListener(left.Add);
        skill.SignalSet.OnLeaveSkillCdSignal.AddListener(() => leaves = FrameSyncSys.time);

        battle.Run(1000);
        skill.CastSkill(0, 0);
        battle.Run(8450);
        Assert.False(skill.CanCastSkill(0, 0));
        battle.Run(50);
        Assert.True(skill.CanCastSkill(0, 0));
        // The first report comes one step after the cast, 8500 - 50 = 8450, and the last one says
        // 0. The skill is ready by then, but the leave signal follows a step later, at 1000 + 8500
        // + 50 = 9550.
        Assert.Equal((8450, 0, 0), (left[0], left[^1], leaves));
        battle.Run(50);
        Assert.Equal((9550, false), (leaves, skill.IsCooling));
    }

    /// <summary>
    /// After 4000 of 10000 ms, 6000 are left, and a new ratio scales that rest: -500 gives 3000,
    /// 1000 gives 12000, and -1000 makes the skill ready at once.
    /// </summary>
    [Theory]
    [InlineData(-500, 3000)]
    [InlineData(1000, 12000)]
    [InlineData(-1000, 0)]
    public void ARunningCoolDownKeepsItsShare(int ratio, int left)
    {
        using SmallBattle battle = new();
        BaseSkillCtrl skill = battle.AddHero(ECamp.EBlue, 0, 0).Learn(4, row => row.SkillCooling = 10000);
        skill.CastSkill(0, 0);
        battle.Run(4000);
        skill.SkillCoolRatio = ratio;
        Assert.Equal(left, battle.RunUntil(() => skill.CanCastSkill(0, 0), 20000));
    }

    [Fact]
    public void ARequestWaitsForTheHitAndThenBreaksTheCast()
    {
        using SmallBattle battle = new();
        HeroEntity hero = CastOneAfterAnother(battle, out List<string> order);
        // B is refused as long as A hasn't hit, yet the request made before is kept. It takes
        // effect in the step after A's hit and cuts A off at 450 instead of 1000.
        Assert.False(hero.UnitSkill.CanCastSkill(4, 0, 0));
        battle.Run(400);
        Assert.Equal(["A out"], order);
        battle.Run(50);
        Assert.Equal(["A out", "A break", "A end"], order);
        Assert.Same(hero.UnitSkill.GetSkill(4), hero.UnitSkill.CurSkill);
        Assert.Equal(EFsmStateType.Skill, hero.GetCurrentState());
        battle.Run(1000);
        Assert.Equal(["A out", "A break", "A end", "B out", "B end"], order);
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
    }

    [Fact]
    public void AStunBreaksTheCastAndForgetsWhatWaits()
    {
        using SmallBattle battle = new();
        HeroEntity hero = CastOneAfterAnother(battle, out List<string> order);
        // The stun comes before A's hit, so A breaks without an "out". After 300 ms it still
        // blocks casting; after 800 it is over, and a list of only two entries proves that B was
        // dropped and not just delayed.
        hero.Give(Trial.Buff(EBuffType.EVertigo, 500));
        battle.Run(300);
        Assert.Equal(["A break", "A end"], order);
        Assert.False(hero.UnitSkill.CanCastSkill(2, 0, 0));
        battle.Run(500);
        Assert.Equal((2, EFsmStateType.Idle), (order.Count, hero.GetCurrentState()));
    }

    /// <summary>There is no button for it, but whoever sends the operation all the same mustn't grow with each one.</summary>
    [Fact]
    public void NobodyCastsWhatWorksByItself()
    {
        const int MoreHealth = 20003;
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        int before = hero.Get(EAttrType.HpLimit);
        hero.UnitSkill.AddSkill(UnitSkill.BattleSkillSlot, SkillManager.instance.CreateSkill(hero, TableBattleTool.GetSkillInfoDataById(MoreHealth)!));
        int learned = hero.Get(EAttrType.HpLimit);
        // Learning has already raised HpLimit, so the operation must not raise it a second time.
        InputSys.instance.HandleOperate(hero, (int)InputType.Skill03, 0, 0);
        battle.Run(100);
        Assert.True(learned > before);
        Assert.Equal(learned, hero.Get(EAttrType.HpLimit));
    }

    [Fact]
    public void CastBuffsComeInTheirMoments()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseEntity victim = battle.AddDummy(ECamp.ERed, 1000, 0);
        BaseSkillCtrl skill = hero.Learn(4, _ => { });
        foreach (EBuffPriority moment in Enum.GetValues<EBuffPriority>())
        {
            Buffinfo row = Trial.Buff(EBuffType.EImmune, -1);
            row.BuffPriority = (int)moment;
            skill.AddBuffInfo(row);
        }

        List<string> order = [];
        hero.SignalSet.OnAddBuffSignal.AddListener(buff => order.Add(((EBuffPriority)buff.BuffInfo.BuffPriority).ToString()));
        hero.SignalSet.UseSkillSignal.AddListener(_ => order.Add("use"));
        victim.SignalSet.OnAddBuffSignal.AddListener(buff => order.Add(((EBuffPriority)buff.BuffInfo.BuffPriority).ToString()));
        skill.CastSkill(0, 0);
        // No time has passed since the cast, so the hit is triggered by hand.
        skill.OnHurtTarget([victim]);
        Assert.Equal(["ESkillPlayImmediately", "ESkillPlay", "use", "ESkillHitTarget"], order);
    }

    /// <summary>The second has to wait for the first.</summary>
    private static HeroEntity CastOneAfterAnother(SmallBattle battle, out List<string> order)
    {
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        order = [];
        Tell(hero.Learn(2, Slow), "A", order);
        Tell(hero.Learn(4, Slow), "B", order);
        // Both are asked for at the same moment: A starts, and B has to wait because A hasn't hit
        // yet.
        hero.UnitSkill.CastSkill(2, 0, 0);
        hero.UnitSkill.CastSkill(4, 0, 0);
        return hero;
    }

    private static void Slow(Skillinfo row)
    {
        row.SkillActTotalTime = 1000;
        row.SkillAtkTime = 400;
    }

    private static void Tell(BaseSkillCtrl skill, string name, List<string> order)
    {
        skill.SignalSet.OnSkillCastOutSignal.AddListener(() => order.Add(name + " out"));
        skill.SignalSet.OnSkillBreakSignal.AddListener(() => order.Add(name + " break"));
        skill.SignalSet.OnSkillEndSignal.AddListener(() => order.Add(name + " end"));
    }
}
