/*
 * Checks what the screen tells the person about himself and the course of the battle: low life, a
 * bad line, the capture point, the wait after a fall, the end, the countdown and catching up. The
 * tests set attributes, let heroes or bases die or raise signals, then run frames and read nodes,
 * texts and the place of the camera. Fall replaces a plain Die where the length of the wait
 * matters. Tests in which a base falls begin with writesDown false, so requests are not caught by
 * the test.
 */
using System.Globalization;
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class StatusPanelTests : PlayedBattle
{
    private static Node Wounds => Battle.CanvasRoot.Need("ResidualBloodMask");

    private static Node Gone => Part(PanelId.Death, "DieMask");

    private static bool IsOpen(int panel) => PanelManager.Inst.GetPanel(panel)!.IsActive;

    /// <summary>Three tenths of the life are low.</summary>
    [Fact]
    public void The_edges_are_red_while_life_is_low_and_for_a_moment_after_a_blow()
    {
        Begin();
        // Life is counted in thousandths, so this is one point. The two values below lie one point
        // above and one below three tenths of the limit.
        const int onePoint = 1000;
        int limit = Hero.UnitAttr.GetValue(EAttrType.HpLimit);
        Hero.UnitAttr.SetValue(EAttrType.Hp, limit / 10 * 3 + onePoint);
        Assert.False(IsOpen(PanelId.Death));
        Hero.UnitAttr.SetValue(EAttrType.Hp, limit / 10 * 3 - onePoint);
        Assert.True(IsOpen(PanelId.Death) && Wounds.Active);
        Hero.UnitAttr.SetValue(EAttrType.Hp, limit);
        Assert.False(IsOpen(PanelId.Death));

        // Life is full again, so the edge can come from the blow alone, however small. It still
        // stands after 8 frames and is gone after 12.
        Hero.SignalSet.OnBeHurtSignal.Dispatch(DamageInfo.Get(null, Hero, EDamageType.EPhysics, 1));
        Assert.True(Wounds.Active);
        RunFrames(8);
        Assert.True(Wounds.Active);
        RunFrames(4);
        Assert.False(IsOpen(PanelId.Death));
    }

    [Fact]
    public void A_bad_line_is_told_until_it_is_good_again_and_one_late_moment_is_not()
    {
        SlowLine line = new();
        Begin(() => Battle.Load(bLocal: true, EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(1)), line);
        Node sign = Part(PanelId.Controls, "line/sign");
        // Each pair is a delay in milliseconds and a time in steps of 20 frames, and each builds
        // on the one before. 900 for 20 frames is one late moment; 236 for 80 frames brings the
        // sign; at 40 it outlasts the first 20 frames and goes within the next 120.
        Assert.Equal([false, true, true, false], new[] { (900, 1), (236, 4), (40, 1), (40, 6) }.Select(state =>
        {
            line.Now = state.Item1;
            RunFrames(state.Item2 * 20);
            return sign.Active;
        }));
        line.Now = 236;
        RunFrames(80);
        // Whole tens, rounded down: 236 reads 230.
        Assert.Equal("230 ms", sign.Need<Text>("delay").text);
    }

    [Fact]
    public void The_capture_point_says_what_it_waits_for()
    {
        Begin();
        Node sign = Part(PanelId.LifeBars, "Point");
        Assert.Equal(0, sign.Need<CanvasGroup>().Alpha);
        // From here the point is near enough for its sign to appear; where the hero began, its
        // alpha was 0.
        Hero.Transmit(new SVector3(-5000, 0, 0));
        RunFrames(20);
        Assert.Equal(1, sign.Need<CanvasGroup>().Alpha);
        MachineGameCore course = (MachineGameCore)Battle.GameSystem!.GetGameCore(EGameCore.EMachineGameCore)!;
        // A sign that is not shown counts as having no words, so an empty result covers both
        // cases.
        string Words() => sign.ActiveInTree ? sign.Find<Text>("words")!.text : "";
        // Milliseconds are rounded up to seconds: with 4200 left, (4200 + 999) / 1000 = 5.
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate2(2523, [$"{(course.OpensAt - FrameSyncSys.time + 999) / 1000}"]), Words());
        while (course.MachineState == EMachineState.EUnMachineUnGuardUnOccupy) RunFrames(10);
        Assert.Equal("", Words());
        BattleScene.instance.FindMachine()!.SignalSet.OnCaptureCompleteSignal.Dispatch(ECamp.ERed);
        RunFrames(1);
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(2524), Words());
    }

    [Fact]
    public void The_sign_of_the_point_keeps_clear_of_the_word_over_the_cards()
    {
        Begin();
        // The first three rows serve to bring up the cards with the title above them; what is on
        // them is not checked.
        Hero.SignalSet.OnShowPassiveSkillSignal.Dispatch([.. SqliteHelper.DB.GetTable<Skillbattleground>().Take(3)]);
        Hero.Transmit(new SVector3(0, 0, 2000));
        RunFrames(20);
        Node sign = Part(PanelId.LifeBars, "Point");
        Assert.Equal(1, sign.Need<CanvasGroup>().Alpha);
        Assert.False(AreaOf(sign).Overlaps(AreaOf(Part(PanelId.Controls, "PassiveSkillParent/title"))));
    }

    [Fact]
    public void The_time_until_the_return_runs_down_in_whole_seconds()
    {
        Begin();
        Fall(7500);
        Text seconds = Gone.Need<Text>("text");
        Assert.True(Gone.Active);
        Assert.Equal("7", seconds.text);
        // So little life would redden the edge of a living hero, but must not do so while he lies
        // dead.
        Hero.UnitAttr.SetValue(EAttrType.Hp, 1);
        Assert.False(Wounds.Active);
        RunFrames(60);
        Assert.Equal("5", seconds.text);
        RunFrames(60);
        // The camera looks at the middle between the two friends, without the fallen one, and the
        // name shown is that of the first friend in the list.
        Vector3[] friends = [.. BattleScene.instance.GetBattleCamp(Hero.Camp)!.HeroEntities.Where(hero => hero != Hero).Select(hero => hero.View.transform!.Position)];
        Assert.Equal((friends[0] + friends[1]) / 2, Battle.ChaseCamera.Node.Position);
        Assert.Contains(BattleScene.instance.GetBattleCamp(Hero.Camp)!.HeroEntities.Find(hero => hero != Hero)!.NickName!, Gone.Need<Text>("watched").text);
        Hero.Reborn();
        RunFrames(1);
        // One frame after the return the camera is back at the hero, without a slow way there.
        Assert.Equal(Hero.View.transform!.Position, Battle.ChaseCamera.Node.Position);
        Assert.False(Gone.Active);
    }

    /// <summary>
    /// Replaces the waiting time at the moment it is about to be set. The listener has to be there
    /// before Die, or it would miss the value; it stays, so a later fall in the same battle waits
    /// as long.
    /// </summary>
    private static void Fall(int milliseconds)
    {
        Hero.SignalSet.OnPreSetAttrSignal.AddListener(change =>
        {
            if (change.AttrType == EAttrType.RebornTime) change.Value = milliseconds;
        });
        Hero.Die(null);
    }

    /// <summary>The battle goes on while the line is lost, and runs through all of that when it is back.</summary>
    [Fact]
    public void Whoever_fell_while_his_line_was_lost_reads_how_long_he_still_waits()
    {
        Begin();
        Fall(20_000);
        FrameSyncSys frames = FrameSyncSys.instance;
        // Hands over 200 logic frames at once, numbered on from the last known one without a gap.
        // The wait has to shrink by the time they cover, so about half of the 20 seconds is left
        // and not nearly all.
        for (int i = 0, next = frames.NetFrame; i < 200; i++) frames.AddLogicFrame(new UdpMsg.s2c_onFrame { FrameId = ++next });
        RunFrames(30);
        Assert.InRange(int.Parse(Gone.Need<Text>("text").text, CultureInfo.InvariantCulture), 8, 10);
    }

    [Fact]
    public void The_fallen_sees_neither_stick_nor_buttons_until_he_is_back()
    {
        Begin(writesDown: false);
        // Reads the alpha of the three groups, so it is their visibility that counts here and not
        // whether the nodes are active.
        float[] Seen() => [.. new[] { "MoveJoystick", "btn_prop", "SkillParent" }.Select(part => Part(PanelId.Controls, part).Need<CanvasGroup>().Alpha)];
        Hero.Die(null);
        RunFrames(10);
        Assert.Equal([0, 0, 0], Seen());
        Hero.Reborn();
        RunFrames(10);
        Assert.Equal([1, 1, 1], Seen());
    }

    /// <summary>He lies dead and watches a friend at the other end of the map.</summary>
    [Fact]
    public void One_sees_the_base_fall_before_the_result_says_who_has_won()
    {
        Begin(writesDown: false);
        Hero.Die(null);
        MainBaseEntity fallen = BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!;
        // Taken before the base falls, so the check does not depend on what becomes of its view.
        Vector3 place = fallen.View.transform!.Position;
        fallen.Die(null);
        // At 45 frames the battle has stopped and the camera is at the base, but word and scrim
        // still wait; at 65 both are there.
        RunFrames(45);
        Assert.False(Battle.IsRunning);
        Assert.Equal(place, Battle.ChaseCamera.Node.Position);
        Node result = PanelManager.Inst.GetPanel(PanelId.End)!.Root!, word = result.Need("Victory"), scrim = result.Need("mask");
        Assert.Equal((false, false), (word.ActiveInTree, scrim.ActiveInTree));
        RunFrames(20);
        Assert.Equal((true, true), (word.ActiveInTree, scrim.ActiveInTree));
    }

    [Fact]
    public void No_red_edge_lies_over_the_result_of_whoever_has_won_with_his_last_strength()
    {
        Begin(writesDown: false);
        int limit = Hero.UnitAttr.GetValue(EAttrType.HpLimit);
        Hero.UnitAttr.SetValue(EAttrType.Hp, limit / 10);
        Assert.True(Wounds.Active);
        BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!.Die(null);
        // A ninth is still below three tenths, so this change would redden the edge in a running
        // battle. After the fall of the base it must not.
        Hero.UnitAttr.SetValue(EAttrType.Hp, limit / 9);
        RunFrames(60);
        Assert.False(Wounds.Active);
    }

    /// <summary>It takes a moment until the server says how it has ended, and those before the base fight on.</summary>
    [Fact]
    public void Whoever_falls_after_the_decision_is_not_led_away_from_the_base()
    {
        Begin(writesDown: false);
        MainBaseEntity fallen = BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!;
        Vector3 place = fallen.View.transform!.Position;
        fallen.Die(null);
        RunFrames(2);
        Hero.Die(null);
        // Long enough for the camera to reach the friends, as it does within 120 frames of an
        // ordinary fall; here it has to stay.
        RunFrames(120);
        Assert.Equal(place, Battle.ChaseCamera.Node.Position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dead_watch_the_fight_before_their_base_and_the_base_alone_when_all_have_fallen(bool haveAllFallen)
    {
        Begin();
        BaseEntity home = BattleScene.instance.GetBattleCamp(Hero.Camp)!.MainTowerEntity!;
        Fall(20_000);
        HeroEntity enemy = BattleScene.instance.AllHeroEntities.Find(hero => hero.Camp != Hero.Camp)!;
        // The whole side stands at the origin, so the camera cannot end up near the base just by
        // following a friend.
        foreach (HeroEntity friend in BattleScene.instance.GetBattleCamp(Hero.Camp)!.HeroEntities) friend.Transmit(SVector3.zero);
        if (!haveAllFallen) enemy.Transmit(home.LogicPos + new SVector3(8000, 0, 0));
        RunFrames(80);
        // The watcher is dead already and is left out. The others fall after 80 frames, so the
        // camera has to change its aim in the middle of watching.
        if (haveAllFallen) BattleScene.instance.GetBattleCamp(Hero.Camp)!.HeroEntities.FindAll(static hero => hero != Hero).ForEach(static hero => hero.Die(null));
        RunFrames(80);
        // Above 0 means that the camera has left the base towards the side where the enemy was
        // put; exactly 0 means that it looks at the base alone.
        float toEnemy = Battle.ChaseCamera.Node.Position.X - home.View.transform!.Position.X;
        if (haveAllFallen) Assert.Equal(0, toEnemy);
        else Assert.InRange(toEnemy, 1, 7);
    }

    [Fact]
    public void Each_second_before_the_battle_is_counted()
    {
        Begin();
        PanelManager.Inst.OpenPanel(PanelId.Begin);
        Text count = PanelManager.Inst.GetPanel(PanelId.Begin)!.Root!.GetAll<Text>()[0];
        List<string> shown = [];
        for (int frame = 0; frame < 110; frame++)
        {
            if (!shown.Contains(count.text)) shown.Add(count.text);
            RunFrames(1);
        }
        Assert.Equal(["5", "4", "3", "2", "1"], shown[..5]);
        // The sixth text is what follows the 1; its wording is left open.
        Assert.Equal(6, shown.Count);
    }

    [Fact]
    public void Catching_up_is_counted_from_the_first_report()
    {
        Begin();
        MobaGameSignalSet signals = Battle.SignalSet;
        // Takes what follows the bracket, so the closing one stays in the expected text: "75%)".
        string Percent() => Part(PanelId.CatchingUp, "text").Need<Text>().text.Split('(')[1];
        signals.OnStartChaseFrameSignal.Dispatch();
        signals.OnUpdateReconnectPanelSignal.Dispatch(2);
        Assert.True(IsOpen(PanelId.CatchingUp) && Part(PanelId.CatchingUp, "bg2").Active && !Part(PanelId.CatchingUp, "bg1").Active);
        // The first report sets the whole way: from 400 down to 100 is 300 / 400 = 75%. 450 is
        // more than at the start and would give less than nothing, but reads 0%.
        foreach ((int behind, string shown) in new[] { (400, "0%)"), (100, "75%)"), (450, "0%)") })
        {
            signals.OnUpdateChaseOffsetFrameSignal.Dispatch(behind);
            Assert.Equal(shown, Percent());
        }
        signals.OnEndChaseFrameSignal.Dispatch();
        Assert.False(IsOpen(PanelId.CatchingUp));
    }

    [Fact]
    public void Whoever_catches_up_can_still_steer()
    {
        Begin();
        // Null if nothing lies under the middle of the screen; the comparison holds for that too.
        // The panel may cover the view but must not become the foremost thing a finger meets.
        Node? UnderPointer() => HitTest.Foremost(Screen.Size / 2)?.Node;
        Node? before = UnderPointer();
        Battle.SignalSet.OnStartChaseFrameSignal.Dispatch();
        RunFrames(1);
        Assert.True(IsOpen(PanelId.CatchingUp));
        Assert.Same(before, UnderPointer());
    }
}
