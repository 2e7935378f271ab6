/*
 * Plays the novice guide's battle without a screen, once to its end by a scripted newcomer and
 * otherwise only up to a state that a test forces by hand. A test opens a Headless and begins the
 * battle before anything else, because Guide and Pupil look up the running game anew on each
 * access. Time moves only through ScriptedBattle.Step, mostly by way of Run, which also clicks
 * whenever the time scale is 0. What the tests then check is the step the guide stands at or the
 * state of the units.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class TutorialTests
{
    private const int PlayerUid = 1005;
    private const int PartnerUid = 1006;
    private const int SixMinutes = 6 * 60 * 1000;

    private static NoviceGuideGameCore Guide =>
        (NoviceGuideGameCore)MobaGameSys.instance.GameSystem!.GetGameCore(EGameCore.ENoviceGuide)!;

    private static HeroEntity Pupil => BattleScene.instance.GetHeroEntityByServerId(PlayerUid)!;

    /// <summary>He looks up as rarely as somebody who has never played.</summary>
    [Fact]
    public void APupilWhoDoesWhatHeIsToldWinsWithinSixMinutesAndCanBeReplayed()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("tutorial-");
        List<int> steps = [];
        HashSet<string> hurt = [];
        using LogCatcher log = new();
        using (new Headless(folder.FullName))
        {
            ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
            // Notes who hurt what, as in "ETower by 1006". An attacker who is no hero leaves the
            // number blank, and units that join later are not listened to.
            foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            {
                unit.SignalSet.OnBeHurtSignal.AddListener(damage => hurt.Add($"{unit.UnitType} by {(damage.Attacker as HeroEntity)?.ServerId}"));
            }

            LocalNetSys.instance.AddScript(new ScriptedHero(PlayerUid, seed: 1, Obey, ScriptedTalent.Newcomer));
            do
            {
                // Looked at before each frame, so the opening step is noted too. A step that came
                // and went within one frame would be missed and fail the comparison with the table
                // below.
                if (Guide.CurStep is { } step && !steps.Contains(step.Id)) steps.Add(step.Id);
                if (MobaGameSys.instance.TimeScale == 0) Guide.Click();
            }
            while (ScriptedBattle.Step() && FrameSyncSys.time < SixMinutes);
            // The loop ends when the battle is over or when six minutes are up, and only the
            // second leaves the game running. The message is built even on success, so at least
            // one step must have been noted by now.
            Assert.False(MobaGameSys.instance.IsRunning, $"Step {steps[^1]} takes too long");
        }

        // EndGameCamp is the camp that lost, so red here means that the pupil's side has won.
        Assert.Equal(ECamp.ERed, MobaGameSys.instance.EndGameCamp);
        // The first set must lie within the second: the partner himself has to strike both a tower
        // and the base, whoever else does.
        Assert.Superset(new HashSet<string> { $"ETower by {PartnerUid}", $"EBase by {PartnerUid}" }, hurt);
        Assert.Equal(TableBattleTool.GetNoviceTable().Select(row => row.Id), steps);
        // The replay needs a Headless of its own, as the first is closed by now. Only the first
        // was given the folder, so just one file may lie there. The log is checked afterwards and
        // so covers both runs.
        using (new Headless()) Assert.Null(Replay.Read(folder.GetFiles().Single().FullName).Play());
        Assert.Empty(log.Errors);
        folder.Delete(recursive: true);
    }

    /// <summary>Whatever hand has done it: nobody waits for what has happened already.</summary>
    [Fact]
    public void WhoeverRunsAheadIsNotAskedAgain()
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
        HeroEntity friend = BattleScene.instance.GetHeroEntityByServerId(PartnerUid)!;
        foreach (int target in (int[])[5005, 5011])
        {
            BaseEntity unit = BattleScene.instance.AllEntitys.First(unit => unit.TemplateId == target);
            // Both units fall by the friend's hand and not the pupil's, which must count just as
            // well.
            unit.Die(DamageInfo.Get(friend, unit, EDamageType.EReal, -1));
        }

        // The signals are sent without a cast or a capture, so the guide hears of the deeds though
        // nothing else comes of them.
        foreach (int slot in (int[])[0, 1]) Pupil.SignalSet.UseSkillSignal.Dispatch(Pupil.UnitSkill.GetSkill(slot)!);
        BattleScene.instance.FindMachine()!.SignalSet.OnCaptureCompleteSignal.Dispatch(Pupil.Camp);
        Pupil.UnitAttr.SetValue(EAttrType.Level, 2);
        Pupil.Transmit(new SVector3(-49000, 0, 19000));
        // Both choices are repeated in each frame, so they take effect whenever the choice is
        // offered.
        Run(seconds: 20, () => Pupil.UnitSkill.SelectPassiveSkill(0), () => Pupil.UnitSkill.SelectBattleSkill(0));
        Assert.Equal(13, Guide.CurStep!.Id);
    }

    /// <summary>
    /// Run clicks but never chooses, so the choice that came with level 2 must still be open after
    /// thirty seconds. The pupil then dies at level 15 and must stand again within six.
    /// </summary>
    [Fact]
    public void ACardWaitsForThePupilAndDeathDoesNotLast()
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
        Pupil.UnitAttr.SetValue(EAttrType.Level, 2);
        Run(seconds: 30);
        Assert.NotEqual(UnitSkill.ESelectSkill.ENone, Pupil.UnitSkill.CurSelectSkill);
        Pupil.UnitAttr.SetValue(EAttrType.Level, 15);
        Pupil.Die(null);
        Run(seconds: 6);
        Assert.False(Pupil.IsDie);
    }

    /// <summary>A pupil who walks up to him must still find himself, and what he is to strike.</summary>
    [Fact]
    public void TheFriendStepsOutOfThePupilAndTheScarecrowAndStaysBesideHim()
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
        HeroEntity friend = BattleScene.instance.GetHeroEntityByServerId(PartnerUid)!;
        Run(seconds: 8);
        // The friend is put inside the pupil, too close to him and too far off; each time he has
        // to end up between 2000 and 4200 away.
        foreach (int apart in (int[])[0, 1500, -5000])
        {
            friend.Transmit(Pupil.LogicPos + new SVector3(apart, 0, 0));
            Run(seconds: 4);
            SVector3 place = friend.LogicPos;
            Assert.InRange((place - Pupil.LogicPos).magnitudeXz, 2000, 4200);
            // Two more seconds must not move him at all, so he has settled and does not pace
            // about.
            Run(seconds: 2);
            Assert.Equal(place, friend.LogicPos);
        }

        SVector3 scarecrow = BattleScene.instance.AllEntitys.First(unit => unit.UnitType == EUnitType.EScarecrow).LogicPos;
        Pupil.Transmit(scarecrow + new SVector3(-1500, 0, 0));
        friend.Transmit(scarecrow);
        Run(seconds: 4);
        // The pupil stands 1500 from the scarecrow, so a friend within 4200 of him can be up to
        // 5700 from it; hence the wider range.
        Assert.InRange((friend.LogicPos - scarecrow).magnitudeXz, 2000, 6000);
    }

    [Fact]
    public void TheTurretTakesTheTowersFireAndASecondPressLeavesItThere()
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
        Novice way = TableBattleTool.GetNoviceTable()!.First(row => row.TemplateId == 5011);
        Pupil.Transmit(new SVector3(way.TargetPos[0] - 5500, 0, way.TargetPos[2]));
        List<BaseEntity> hurt = [];
        // Listeners are set before the first press, so the turret must already be among the units
        // for its wounds to be noted.
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys) unit.SignalSet.OnBeHurtSignal.AddListener(_ => hurt.Add(unit));
        for (int press = 0; press < 3; press++)
        {
            // Pressed at about 0, 2 and 4 seconds if the skill allows it. The turret must outlive
            // the later presses.
            if (Pupil.UnitSkill.CanCastSkill(UnitSkill.TurretSlot, 0, 0)) Pupil.UnitSkill.CastSkill(UnitSkill.TurretSlot, 0, 0);
            Run(seconds: 2);
        }

        Assert.False(Pupil.ArtificialGunEntity!.IsDie);
        Assert.Contains(Pupil.ArtificialGunEntity, hurt);
        Assert.DoesNotContain(Pupil, hurt);
    }

    [Fact]
    public void EachClickAnswersOneStep()
    {
        using Headless headless = new();
        ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
        while (Guide.CurStep!.Id == 1)
        {
            ScriptedBattle.Step();
            Guide.Click();
        }

        // Now the second step waits for a click as well. None is given in the hundred frames that
        // follow, so a click left over from the loop would show by moving the guide on.
        Guide.CurStep.EventType = (int)EGuideEvent.ClickAnywhere;
        for (int i = 0; i < 100; i++) ScriptedBattle.Step();
        Assert.Equal(2, Guide.CurStep.Id);
    }

    /// <summary>
    /// Lets game time pass and calls the acts after each frame. The step is taken in the loop's
    /// condition, so a battle that ends stops the run early and without an error.
    /// </summary>
    private static void Run(int seconds, params ReadOnlySpan<Action> acts)
    {
        for (int end = FrameSyncSys.time + seconds * 1000; FrameSyncSys.time < end && ScriptedBattle.Step();)
        {
            if (MobaGameSys.instance.TimeScale == 0) Guide.Click();
            foreach (Action act in acts) act();
        }
    }

    private static ScriptedGoal? Obey(HeroEntity hero) => GoodPupil.Obey(hero, Guide);
}
