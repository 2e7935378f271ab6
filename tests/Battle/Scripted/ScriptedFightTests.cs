/*
 * Sets one enemy hero against a person who does nothing and checks how he gets round a wall and
 * when he uses a certain skill. The constructor begins the battle and steps past the opening time,
 * and each test then calls Meet, which holds both heroes in place, lets the rival go and keeps
 * everyone else at home. The results are read from the rival's place or his signals.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>One of the machine's heroes meets the person, who does nothing; all others stay at home.</summary>
public sealed class ScriptedFightTests : IDisposable
{
    private const int Person = 1001;
    private const int AmberMoment = 20004;

    /// <summary>So long it may take him to make up his mind.</summary>
    private const int Thought = 2500;

    private readonly Headless _around = new();
    /// <summary>
    /// Both heroes exist only once the battle has begun, so the constructor looks them up after
    /// Begin.
    /// </summary>
    private readonly HeroEntity _person;
    private readonly HeroEntity _rival;

    public ScriptedFightTests()
    {
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 3), uidOfPerson: Person);
        _person = BattleScene.instance.GetHeroEntityByServerId(Person)!;
        _rival = BattleScene.instance.GetBattleCamp(ECamp.ERed)!.HeroEntities[0];
        while (FrameSyncSys.time <= MobaGameSys.OpeningTime) ScriptedBattle.Step();
    }

    public void Dispose() => _around.Dispose();

    [Fact]
    public void AWallBetweenThemIsGoneAround()
    {
        // The two start about 1400 apart; afterwards no barrier may be left between them.
        Meet(new SVector3(-6510, 0, -17384), new SVector3(-6408, 0, -15979), seconds: 8);
        Assert.Null(BattleScene.instance.PathFinding.GetBarrier(_rival.LogicPos, _person.LogicPos, ObstacleType.All));
    }

    [Theory]
    [InlineData(900, false)]
    [InlineData(400, true)]
    public void ASkillThatTiesHisHandsIsForNeed(int life, bool isCast)
    {
        BaseSkillCtrl skill = SkillManager.instance.CreateSkill(_rival, TableBattleTool.GetSkillInfoDataById(AmberMoment)!)!;
        _rival.UnitSkill.AddSkill(UnitSkill.BattleSkillSlot, skill);
        bool wasCast = false;
        // Once true it stays true, and casts of his other skills don't count.
        _rival.SignalSet.UseSkillSignal.AddListener(used => wasCast |= used == skill);
        Meet(new SVector3(0, 0, -20000), new SVector3(1500, 0, -20000), seconds: 4, life);
        Assert.Equal(isCast, wasCast);
    }

    /// <summary>
    /// Holds the rival for Thought, then frees him for the given seconds: 4 seconds make a run of
    /// 6500 ms. life is the rival's health in thousandths of his limit, renewed before each step so
    /// that blows can't change it. The long keeps the product from overflowing: a limit of 3000000
    /// times 1000 is beyond an int.
    /// </summary>
    private void Meet(SVector3 person, SVector3 rival, int seconds, int life = 1000)
    {
        int free = FrameSyncSys.time + Thought;
        for (int end = free + seconds * 1000; FrameSyncSys.time < end; ScriptedBattle.Step())
        {
            _person.Transmit(person);
            if (FrameSyncSys.time < free) _rival.Transmit(rival);
            foreach (HeroEntity hero in (HeroEntity[])[_person, _rival])
                hero.UnitAttr.SetValue(EAttrType.Hp, (int)(hero.UnitAttr.GetValue(EAttrType.HpLimit) * (long)(hero == _rival ? life : 1000) / 1000));
            foreach (HeroEntity other in BattleScene.instance.AllHeroEntities.FindAll(hero => hero != _person && hero != _rival)) other.Transmit(other.BornPos);
        }
    }
}
