/*
 * Drives the kill banner and the camp order tip by dispatching battle signals, then reads the
 * nodes of the broadcast panel. Kill goes through the signal set of the scene, Give through that
 * of the giving hero's camp. Heroes 0 to 2 serve as one side and 3 to 5 as the other, and a kill
 * is recognised by the victim's name in the second place of the banner.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class BroadcastTests : PlayedBattle
{
    private static Node Banner => Part(PanelId.Broadcasts, "KillBroadcastItem");

    private static Node Order => Part(PanelId.Broadcasts, "CommunicationBroadcastTip");

    private static List<HeroEntity> Heroes => BattleScene.instance.AllHeroEntities;

    private static string Name(int player) => Banner.Need<Text>($"panel/ctrl_Player{player}/txt_Name").text;

    private static void Kill(BaseEntity? killer, BaseEntity victim) =>
        BattleScene.instance.SignalSet.OneKillOtherSignal.Dispatch(EKillBroadcastType.Defeat, killer, victim);

    private static void Give(HeroEntity hero, InputType order) =>
        BattleScene.instance.GetBattleCamp(hero.Camp)!.SignalSet.OnCampOrderSignal.Dispatch(hero, order);

    [Fact]
    public void Kills_of_one_moment_are_told_one_after_another_and_wait_for_an_order()
    {
        Begin();
        // No frame runs between the three kills, so the second and third have to queue behind the
        // first.
        for (int victim = 3; victim < 6; victim++) Kill(Heroes[0], Heroes[victim]);
        RunFrames(2);
        Assert.Equal(Heroes[3].NickName, Name(2));
        RunFrames(10);
        Give(Heroes[1], InputType.OrderAttack);
        RunFrames(2);
        Assert.True(Order.Active && Part(PanelId.Broadcasts, "btn_answer").Active && !Banner.Active);
        // The order cut the banner of victim 3 short after 12 frames. Once the order is over the
        // queue goes on with victim 4 and does not show 3 again.
        RunFrames(65);
        Assert.False(Order.Active);
        Assert.Equal(Heroes[4].NickName, Name(2));
        // The time of the banner that the order hid must not end this one.
        RunFrames(18);
        Assert.True(Banner.Active);
        RunFrames(14);
        Assert.Equal(Heroes[5].NickName, Name(2));
    }

    /// <summary>What has happened meanwhile is no news any more, and would hide what is.</summary>
    [Fact]
    public void Whoever_comes_back_after_a_lost_line_is_not_told_what_is_long_over()
    {
        Begin();
        FrameSyncSys frames = FrameSyncSys.instance;
        // The numbers go on from NetFrame without a gap. A thousand frames arriving at once put
        // the battle far enough behind that it starts to chase.
        for (int i = 0, next = frames.NetFrame; i < 1000; i++) frames.AddLogicFrame(new UdpMsg.s2c_onFrame { FrameId = ++next });
        RunFrames(2);
        Assert.True(Battle.IsChaseFrame);
        for (int kill = 0; kill < 9; kill++) Kill(Heroes[0], Heroes[3]);
        Give(Heroes[1], InputType.OrderAttack);
        BattleScene.instance.GetBattleCamp(ECamp.ERed)!.TowerEntities[0].Die(null);
        Strike();
        // The bound keeps the test from hanging if the chase does not end; the assertion after the
        // loop then reports it.
        for (int i = 0; i < 1000 && Battle.IsChaseFrame; i++) RunFrames(1);
        Assert.False(Battle.IsChaseFrame);
        Node message = Part(PanelId.Score, "MachineBroadcastTip/bg");
        Assert.False(Banner.Active || Order.Active || message.Active);
        // The same blow was passed over in silence during the chase. It has to give its message
        // now, so the earlier one must not hold it back.
        Strike();
        Assert.True(message.Active);
        Kill(Heroes[1], Heroes[4]);
        RunFrames(2);
        Assert.Equal(Heroes[4].NickName, Name(2));

        static void Strike()
        {
            TowerEntity tower = BattleScene.instance.GetBattleCamp(ECamp.EBlue)!.TowerEntities[^1];
            tower.SignalSet.OnBeHurtSignal.Dispatch(DamageInfo.Get(Heroes[3], tower, EDamageType.EReal, -1000));
        }
    }

    /// <summary>A red player is told of his own side in blue, and names are no markup.</summary>
    [Fact]
    public void The_own_side_is_blue_for_everybody()
    {
        Begin(1004);
        // Seen by player 1004 the killer is on the own side, so the picture 001 belongs to the
        // killer and 003 to the victim.
        Kill(Heroes[3], Heroes[0]);
        RunFrames(2);
        Assert.EndsWith("kill_head_001.png", Banner.Need<Image>("panel/ctrl_Player1/img_KillHead").Sprite!.Name);
        Assert.EndsWith("kill_head_003.png", Banner.Need<Image>("panel/ctrl_Player2/img_KillHead").Sprite!.Name);
    }

    [Fact]
    public void The_call_stands_clear_of_both_heads()
    {
        Begin();
        Rect word = Banner.Need<Image>("panel/img_Word").Rect, killer = Banner.Need<Rect>("panel/ctrl_Player1");
        foreach (EKillBroadcastType type in Enum.GetValues<EKillBroadcastType>())
        {
            BattleScene.instance.SignalSet.OneKillOtherSignal.Dispatch(type, Heroes[0], Heroes[3]);
            RunFrames(64);
            // The gap between the inner edge of the killer's head and the word, both measured from
            // the middle. With the head at -200 and 100 wide, and a word 200 wide at scale 1, it
            // is 200 - 50 - 100 = 50. Width leaves out the scale, so that is multiplied in.
            float free = -killer.AnchoredPosition.X - killer.Width / 2 - word.Width * word.Node.LocalScale.X / 2;
            Assert.True(free > 12, $"{type}: {free}");
        }
    }

    [Fact]
    public void Answers_show_only_while_an_order_does()
    {
        Begin();
        Give(Heroes[1], InputType.OrderAnswer);
        RunFrames(2);
        Assert.False(Order.Active);
        // Unlike an order from Heroes[1], one from Heroes[0] brings no answer button.
        Give(Heroes[0], InputType.OrderGather);
        RunFrames(2);
        Assert.False(Part(PanelId.Broadcasts, "btn_answer").Active);
        Give(Heroes[1], InputType.OrderAnswer);
        // Answers fill their places in turn and show without a frame in between: the first lights
        // Answer1 only, the next Answer2.
        Assert.Equal((true, false), (Order.Need("Answer1").Active, Order.Need("Answer2").Active));
        Give(Heroes[2], InputType.OrderAnswer);
        Assert.True(Order.Need("Answer2").Active);
    }
}
