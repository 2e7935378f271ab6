/*
 * Checks how monsters fight, go home, return from death and pay experience. The tests drive a
 * SmallBattle with RunUntil, which plays frames until a condition holds and returns the time that
 * took. The monster's birthplace is the fixed point: it returns there after a pursuit or a push.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class MonsterTests
{
    [Fact]
    public void AMonsterAnswersPursuesAndGoesHome()
    {
        using SmallBattle small = new();
        BaseEntity monster = small.AddMonster(EUnitType.EWild, ECamp.ENeutral, 0, 0, 5005);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 2000, 0);
        small.Run(3000);
        // A hero 2000 away is left in peace for three seconds; only a hit makes the monster
        // answer.
        Assert.Equal(EFsmStateType.Idle, monster.GetCurrentState());

        SmallBattle.Hurt(hero, monster, 8000);
        Assert.Equal(EFsmStateType.WaitAttack, monster.GetCurrentState());
        small.RunUntil(() => IsHurt(hero), 3000);
        hero.SetLogicPos(new SVector3(4500, 0, 0));
        small.RunUntil(() => monster.LogicPos.x > 1000, 5000);

        // More than ten metres from the monster's home, the hero is given up, and it walks back to
        // its old place and direction.
        hero.SetLogicPos(new SVector3(10001, 0, 0));
        small.RunUntil(() => monster.GetCurrentState() == EFsmStateType.BackHome, 3000);
        small.RunUntil(() => monster.GetCurrentState() == EFsmStateType.Idle, 10000);
        Assert.Equal((monster.BornPos, monster.BornForward), (monster.LogicPos, monster.LogicForward));
    }

    [Fact]
    public void AMonsterPushedOnItsWayHomeGetsThere()
    {
        using SmallBattle small = new();
        BaseEntity monster = small.AddMonster(EUnitType.EWild, ECamp.ENeutral, 0, 0, 5005);
        BaseEntity pusher = small.AddDummy(ECamp.EBlue, -20000, 0);
        monster.SetLogicPos(new SVector3(5000, 0, 0));
        monster.ChangeState(EFsmStateType.BackHome, true);
        small.Run(300);
        // The pusher stands at negative x, so the push of 3000 leads away from home. Started at
        // 5000 and walking for 300 ms, the monster is near 4000, which puts the farthest point at
        // about 7000.
        monster.Give(Trial.Buff(EBuffType.EBeatBack, time: 500, 3000), from: pusher);
        int farthest = 0;
        monster.SignalSet.OnMovingSignal.AddListener(pos => farthest = Math.Max(farthest, pos.x));
        // The push interrupts the walk, and Idle at the birthplace shows that it was taken up
        // again afterwards.
        small.RunUntil(() => monster.GetCurrentState() == EFsmStateType.Idle, 10000);
        Assert.InRange(farthest, 6500, 7500);
        Assert.Equal(monster.BornPos, monster.LogicPos);
    }

    [Fact]
    public void ADeadMonsterReturnsByItsRow()
    {
        using SmallBattle small = new([SmallBattle.Element(ETileType.EWild, 1, 5005)]);
        BaseEntity monster = SmallBattle.Scene.AllEntitys[0];
        monster.Die(null);
        // RunUntil returns the time until the monster lives again, which must match its table row
        // exactly.
        Assert.Equal(TableBattleTool.GetMonsterAttributeById(5005)!.RebornTime, small.RunUntil(() => !monster.IsDie));
    }

    [Fact]
    public void AScarecrowPaysForEveryHitAndNeverDies()
    {
        using SmallBattle small = new();
        BaseEntity scarecrow = small.AddMonster(EUnitType.EScarecrow, ECamp.ENeutral, 0, 0, 5007);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 2000, 0);
        for (int i = 0; i < 3; i++) SmallBattle.Hurt(hero, scarecrow, int.MaxValue);
        // Each of the three deadly hits pays the full reward of a kill, and afterwards its health
        // is at the limit again.
        Assert.Equal(3 * scarecrow.UnitAttr.GetValue(EAttrType.KilledExp), hero.UnitAttr.GetValue(EAttrType.Exp));
        Assert.Equal(scarecrow.UnitAttr.GetValue(EAttrType.HpLimit), scarecrow.UnitAttr.GetValue(EAttrType.Hp));
    }

    private static bool IsHurt(BaseEntity unit) => unit.UnitAttr.GetValue(EAttrType.Hp) < unit.UnitAttr.GetValue(EAttrType.HpLimit);
}
