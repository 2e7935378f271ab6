/*
 * Checks what the score panel tells about the capture point, the towers and the bases. The tests
 * raise the signals of the battle, the point or a building, or change an entity, and read the bar,
 * the message and the labels at once or some frames later. Messages share one place, so several
 * tests count frames to see which one is shown, which waits and which is dropped. Where the point
 * itself matters, it is enabled right after Begin.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class ScorePanelTests : PlayedBattle
{
    private static Slider Progress => Part(PanelId.Score, "MachineProgress").Need<Slider>();

    private static Image Message => Part(PanelId.Score, "MachineBroadcastTip/bg/img_info").Need<Image>();

    private static AreaMachine Machine => BattleScene.instance.FindMachine()!;

    /// <summary>
    /// Stands in for the point's own progress: listeners hear the value, while nobody has to stand
    /// on the point.
    /// </summary>
    private static void Report(int thousandths) => Machine.SignalSet.OnUpdateCaptureProgressSignal.Dispatch(thousandths);

    /// <summary>
    /// Raises the signal alone; the machine is not asked to enter that state.
    /// </summary>
    private static void Change(EMachineState state) => BattleScene.instance.SignalSet.OnChangeMachineStateSignal.Dispatch(state);

    /// <summary>Blue takes the point towards 0; whether that is good depends on who looks.</summary>
    [Theory]
    [InlineData(1001, 300, 0.4f, "39%", true)]
    [InlineData(1001, 950, 0.9f, "90%", false)]
    [InlineData(1004, 300, 0.4f, "39%", false)]
    public void The_point_fills_in_the_colour_of_who_takes_it(int uid, int thousandths, float share, string label, bool isOwn)
    {
        Begin(uid);
        Machine.SetEnable(true);
        Change(EMachineState.EActMachineUnGuardUnOccupy);
        Report(thousandths);
        // The share is the distance from the middle at 500: 300 gives 200 / 500 = 0.4 on blue's
        // side, 950 gives 450 / 500 = 0.9 on red's. The label is checked by itself, as 0.4 goes
        // with 39%.
        Assert.Equal(share, Progress.Value, 0.001f);
        Assert.Equal(label, Progress.Need<Text>("txt").text);
        Assert.EndsWith(isOwn ? "jingdutiaolan.png" : "jingdutiaohong.png", Progress.Fill!.Need<Image>().Sprite!.Name);
    }

    [Fact]
    public void Messages_about_the_point_wait_for_each_other()
    {
        Begin();
        Machine.SetEnable(true);
        // Both come without a frame between them. The first is shown and the second waits; 52
        // frames are enough for one message to pass, so after twice 52 the place is empty.
        Change(EMachineState.EActMachineActGuardUnOccupy);
        Change(EMachineState.EActMachineUnGuardUnOccupy);
        Assert.Contains("point_wakes", Message.Sprite!.Name);
        RunFrames(52);
        Assert.Contains("point_guards_down", Message.Sprite!.Name);
        RunFrames(52);
        Assert.False(Message.Node.ActiveInTree);
    }

    /// <summary>Whoever takes the point himself needs no warning; whoever loses something does, before all other news, which come again.</summary>
    [Theory]
    [InlineData(1001, ECamp.ERed, "tower_won")]
    [InlineData(1004, ECamp.ERed, "tower_lost")]
    public void Losses_are_told_at_once(int uid, ECamp camp, string words)
    {
        Begin(uid);
        Machine.SetEnable(true);
        Change(EMachineState.EActMachineUnGuardUnOccupy);
        BaseEntity tower = BattleScene.instance.GetBattleCamp(camp)!.TowerEntities[0];
        // The tower's message pushes the one about the point aside without a frame in between.
        // That one has not had its time yet, so it is back once the tower's has passed.
        tower.Die(null);
        Assert.Contains(words, Message.Sprite!.Name);
        RunFrames(52);
        Assert.Contains("point_guards_down", Message.Sprite!.Name);
        Assert.True(Message.Node.ActiveInTree);
    }

    /// <summary>Nobody reads the same sentence again and again because others fall meanwhile.</summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(20, false)]
    public void Only_what_nobody_could_read_is_told_again(int frames, bool isToldAgain)
    {
        Begin();
        Machine.SetEnable(true);
        Change(EMachineState.EActMachineUnGuardUnOccupy);
        RunFrames(frames);
        HeroEntity foe = BattleScene.instance.AllHeroEntities.Find(hero => hero.Camp != Hero.Camp)!;
        // The banner of the kill interrupts the message after 4 or 20 frames. 32 frames later the
        // banner is gone, and the message returns if it had only the 4.
        BattleScene.instance.SignalSet.OneKillOtherSignal.Dispatch(EKillBroadcastType.Defeat, Hero, foe);
        RunFrames(32);
        Assert.Equal(isToldAgain, Message.Node.ActiveInTree);
    }

    /// <summary>Both have one place: two bands would cover the fight.</summary>
    [Fact]
    public void A_message_waits_until_the_banner_of_a_kill_is_gone()
    {
        Begin();
        Machine.SetEnable(true);
        Change(EMachineState.EActMachineUnGuardUnOccupy);
        HeroEntity foe = BattleScene.instance.AllHeroEntities.Find(hero => hero.Camp != Hero.Camp)!;
        // No frame has run since the message was asked for, so the banner takes the place first.
        // After 2 + 30 frames the two have changed over.
        BattleScene.instance.SignalSet.OneKillOtherSignal.Dispatch(EKillBroadcastType.Defeat, Hero, foe);
        Node banner = Part(PanelId.Broadcasts, "KillBroadcastItem");
        RunFrames(2);
        Assert.Equal((true, false), (banner.Active, Message.Node.ActiveInTree));
        RunFrames(30);
        Assert.Equal((false, true), (banner.Active, Message.Node.ActiveInTree));
        Assert.Contains("point_guards_down", Message.Sprite!.Name);
    }

    [Fact]
    public void Whoever_is_far_away_is_told_that_his_base_is_attacked_until_it_is_left_alone()
    {
        Begin();
        Hero.Transmit(SVector3.zero);
        BaseEntity home = BattleScene.instance.GetBattleCamp(Hero.Camp)!.MainTowerEntity!;
        HeroEntity foe = BattleScene.instance.AllHeroEntities.Find(hero => hero.Camp != Hero.Camp)!;
        // One blow in each frame, far longer than the 52 frames in which other messages pass: the
        // warning must neither run out nor give way while the attack lasts.
        for (int frame = 0; frame < 400; frame++)
        {
            home.SignalSet.OnBeHurtSignal.Dispatch(DamageInfo.Get(foe, home, EDamageType.EReal, -1000));
            RunFrames(1);
            Assert.True(Message.Node.ActiveInTree);
            Assert.Contains("base_attacked", Message.Sprite!.Name);
        }

        // The alarm in the score, the one on the small map and the red edge go out within 40
        // frames of the last blow. The message is checked later, after 40 + 100.
        Node[] signs = [Part(PanelId.Score, "BlueScoring/alarm"), Part(PanelId.Minimap, "map/BlueCamp/img_mainTower/alarm"), Battle.CanvasRoot.Need("ResidualBloodMask")];
        Assert.All(signs, static sign => Assert.True(sign.Active));
        RunFrames(40);
        Assert.All(signs, static sign => Assert.False(sign.Active));
        RunFrames(100);
        Assert.False(Message.Node.ActiveInTree);
    }

    [Theory]
    [InlineData(1001, false)]
    [InlineData(1004, true)]
    public void Only_the_other_side_takes_the_point_with_an_alarm(int uid, bool isWarned)
    {
        Begin(uid);
        Machine.SetEnable(true);
        // From the middle down to 20 is blue's direction, so 1001 sees his own side at work and
        // 1004 the rivals.
        foreach (int progress in (int[])[500, 300, 100, 20]) Report(progress);
        Assert.Equal(isWarned, Message.Node.ActiveInTree);
    }

    /// <summary>Above and over the building alike. One that still stands never shows 0.</summary>
    [Theory]
    [InlineData(0.567, "57%")]
    [InlineData(0.002, "1%")]
    public void Both_bases_show_their_life(double share, string shown)
    {
        Begin(1004);
        BaseEntity own = BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!;
        // The texts are read without running a frame, so they have to follow the attribute at
        // once. 0.002 of the life is 0.2%, which plain rounding would show as 0%.
        own.UnitAttr.SetValue(EAttrType.Hp, (int)(own.UnitAttr.GetValue(EAttrType.HpLimit) * share));
        // The red base stands under BlueScoring here because 1004 is red: this half belongs to
        // one's own side, whatever its name says, and RedScoring to the other.
        Assert.Equal(shown, Part(PanelId.Score, "BlueScoring/txt").Need<Text>().text);
        // Heads without such a text yield null, which does not disturb the search.
        Assert.Contains(shown, PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.Children.Select(static head => head.Find<Text>("BloodBar/HpBar/txt_blood")?.text));
        Assert.Equal("100%", Part(PanelId.Score, "RedScoring/txt").Need<Text>().text);
    }
}
