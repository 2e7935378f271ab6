/*
 * Checks how a unit turns, dies and returns, and that the rules don't depend on its picture. Each
 * test opens a SmallBattle, adds heroes, gives orders, runs the battle for some milliseconds and
 * compares recorded signals or view calls. Stage.Art decides which view a new hero gets, so a test
 * can exchange it to bring in one that fails.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class BaseEntityTests
{
    [Fact]
    public void TheRulesSeeANewDirectionAtOnceAndTheModelMustArriveInTime()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<string> calls = RecordingView.Of(hero);
        // Drops what the view was told while the hero was being added, so that only the turns
        // below are compared.
        calls.Clear();

        // The zero vector gives no direction and causes no turn, and neither does the second,
        // steep one. Only the third reaches the view, stretched from length 50 to 1000.
        hero.SetForward(SVector3.zero, false);
        hero.SetForward(new SVector3(0, 700, 50), false);
        hero.SetForward(new SVector3(50, 0, 0), false);
        Assert.Equal(SVector3.right, hero.LogicForward);
        // The view hears of the turn with the order, but is set to the final direction only after
        // 150 ms and by 200 ms at the latest.
        small.Run(150);
        Assert.Equal(["turns to 1000, 0, 0"], calls);
        small.Run(50);
        Assert.Equal(["turns to 1000, 0, 0", "faces 1000, 0, 0"], calls);
    }

    [Fact]
    public void ADeadHeroCountsDownAndReturnsHomeWithFullHealth()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        BaseEntity killer = small.AddHero(ECamp.ERed, 20000, 0);
        List<string> order = [];
        // The listeners share one list, so it also proves the order: the state changes to Die
        // before the death is announced, and to Idle before the revival is.
        hero.SignalSet.OnChangeStateSignal.AddListener((_, now) => order.Add($"{now}"));
        hero.SignalSet.OnDeathSignal.AddListener(by => order.Add($"killed by {by?.EntityId}"));
        hero.SignalSet.OnReviveSignal.AddListener(() => order.Add("back"));
        int last = 0;
        hero.SignalSet.OnReviveCountDownSignal.AddListener((_, left, _) => last = left);

        hero.SetLogicPos(new SVector3(5000, 0, 5000));
        SmallBattle.Hurt(killer, hero, int.MaxValue);
        Assert.Equal(["Die", $"killed by {killer.EntityId}"], order);

        // The wait is the sum of two table values, the one for level 1 and the one in the first
        // row of the time table.
        int expected = TableBattleTool.GetResurrectionDataByHeroLevel(1)!.ResurrectionTime
            + TableBattleTool.GetResurrectionTimeTable()[0].ResurrectionTime;
        Assert.Equal(expected, small.RunUntil(() => !hero.IsDie));
        Assert.Equal(["Die", $"killed by {killer.EntityId}", "Idle", "back"], order);
        Assert.Equal((0, hero.BornPos), (last, hero.LogicPos));
        Assert.Equal(hero.UnitAttr.GetValue(EAttrType.HpLimit), hero.UnitAttr.GetValue(EAttrType.Hp));

        // With automatic revival off he must stay dead, even after twice the wait that brought him
        // back before.
        hero.SetHasAutoRevive(false);
        hero.Die(null);
        small.Run(2 * expected);
        Assert.True(hero.IsDie);
    }

    [Fact]
    public void AnExceptionOfThePictureIsLoggedAndChangesNothing()
    {
        using SmallBattle small = new(expectsErrors: true);
        // The art is exchanged before each hero is added, because his view is made at that moment:
        // the first gets none, the second gets one that throws.
        Stage.Art = new OneMap("") { MakeView = static () => throw new InvalidOperationException("no model") };
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        Stage.Art = new OneMap("") { MakeView = static () => new BrokenView() };
        HeroEntity other = small.AddHero(ECamp.EBlue, 0, 0);
        hero.Move(0, 0);
        other.Move(0, 0);
        small.Run(50);
        // Both started on the same spot with the same order, so equal places show that neither
        // fault changed the walk. The next check rules out that both merely stood still.
        Assert.Equal(hero.LogicPos, other.LogicPos);
        Assert.True(hero.LogicPos.z > 0);
        Assert.Contains(small.Errors, line => line.Contains("no model"));
        Assert.Contains(small.Errors, line => line.Contains("SetAnimation"));
    }

    /// <summary>
    /// Throws from each member, so the test doesn't depend on which of them the rules call first.
    /// </summary>
    private sealed class BrokenView : IEntityView
    {
        public void BindEntity(BaseEntity unit) => throw new NotSupportedException();

        public void SetPosition(SVector3 pos) => throw new NotSupportedException();

        public void SetForward(SVector3 forward, bool immediately) => throw new NotSupportedException();

        public void BeginMove(bool isNormalMove, int speed) => throw new NotSupportedException();

        public void SetTargetPosition(SVector3 target, int time) => throw new NotSupportedException();

        public void EndMove(bool isNormalMove, SVector3 endPos) => throw new NotSupportedException();

        public void SetAnimation(string state) => throw new NotSupportedException();

        public void SetParameters(string name, int thousandths) => throw new NotSupportedException();

        public void SetVisible(bool shown, bool inGrass) => throw new NotSupportedException();

        public void SetAtkRange(int radius, bool shown) => throw new NotSupportedException();

        public void Update() => throw new NotSupportedException();

        public void Clear() => throw new NotSupportedException();
    }
}
