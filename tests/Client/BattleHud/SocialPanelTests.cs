/*
 * Checks the surrender vote, the settings and the emotes in a running battle. What others do
 * arrives as a signal, while what the person does goes through taps and presses at the places of
 * the real buttons, so layout and hit testing take part. Requests are written down unless Begin is
 * told otherwise, and TakeRequests hands them out. Panels are opened and closed on the way, and
 * the state of a button has to outlast that.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class SocialPanelTests : PlayedBattle
{
    /// <summary>
    /// Cuts out the one character before an ending of four: a name that ends in "2.png" gives "2".
    /// </summary>
    private static string Picture(int man) => Part(PanelId.Surrender, $"Panel/SmallMan/img{man}").Need<Image>().Sprite!.Name[^5..^4];

    private static bool IsOpen(int panel) => PanelManager.Inst.GetPanel(panel)!.IsActive;

    [Fact]
    public void A_vote_that_fails_shows_who_agreed_and_locks_the_next_one()
    {
        Begin();
        MobaGameSignalSet signals = Battle.SignalSet;
        signals.OnShowWaitSurrenderPanelSignal.Dispatch(1);
        Assert.True(IsOpen(PanelId.Surrender) && Part(PanelId.Surrender, "Panel/BtnGroup").Active);
        RunFrames(100);
        float waited = Part(PanelId.Surrender, "Panel/SurrenderProgress/Slider").Need<Slider>().Value;
        signals.OnShowWaitOtherPlayerPanelSignal.Dispatch(2);
        Assert.False(Part(PanelId.Surrender, "Panel/BtnGroup").Active);
        // The upper bound is read after the change to waiting for the others: the bar may go on
        // from where it was but must not start again.
        Assert.InRange(waited, 0.3f, Part(PanelId.Surrender, "Panel/SurrenderProgress/Slider").Need<Slider>().Value);

        IButton next = Part(PanelId.Settings, "Panel/btn_surrender").Need<IButton>();
        // Settings are open while the vote fails, so the button has to lock before one's eyes.
        // Later they are opened anew, and the lock must still hold.
        PanelManager.Inst.OpenPanel(PanelId.Settings);
        Assert.True(next.interactable);
        signals.OnShowResultPanelSignal.Dispatch(1, false);
        Assert.False(next.interactable);
        PanelManager.Inst.ClosePanel(PanelId.Settings);
        Assert.Equal("123", Picture(0) + Picture(1) + Picture(2));
        RunFrames(42);
        Assert.False(IsOpen(PanelId.Surrender));
        Tap(Part(PanelId.Controls, "TopRightParent/btn_set"));
        Assert.False(next.interactable);
        // Some frames have passed since the lock, so anything from 50 to 60 seconds is accepted.
        Assert.Matches(@"\((60|5\d)s\)", Part(PanelId.Settings, "Panel/btn_surrender/Text").Need<Text>().text);
    }

    [Fact]
    public void A_vote_that_the_end_overtakes_says_nothing_over_the_result()
    {
        Begin(writesDown: false);
        Battle.SignalSet.OnShowWaitSurrenderPanelSignal.Dispatch(1);
        // At 20 frames for each unit of the countdown, the base falls 60 frames before the vote
        // would end. The 80 frames after that lead past this moment, when a late result could
        // still open the panel.
        RunFrames(20 * Battle.BattleData.SURRENDER_COUNT_DOWN - 60);
        BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!.Die(null);
        RunFrames(80);
        Assert.Equal((true, false), (IsOpen(PanelId.End), IsOpen(PanelId.Surrender)));
    }

    [Fact]
    public void The_volume_follows_the_finger_and_an_emote_is_one_tap()
    {
        Begin();
        Tap(Part(PanelId.Controls, "TopRightParent/btn_set"));
        Tap(Part(PanelId.Settings, "Panel/MusicSlider"));
        // A tap goes to the centre of the slider, hence one half.
        Assert.Equal(0.5f, AudioMgr.Inst.m_GlobalBgmVolume, 0.02f);
        Tap(Part(PanelId.Settings, "Panel/SoundToggle"));
        Assert.True(AudioMgr.Inst.isMuteSoundEffect);
        Tap(Part(PanelId.Settings, "Panel/btn_Close"));
        // The taps above change settings, so their path must not lie in the player's own data
        // folder. DoNotVerify returns the folder's path even where it does not exist.
        string game = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) + "/Valley";
        Assert.DoesNotContain(game, GameDataManager.Inst.LocalSetting.LastUserDataPath);
        // Empties the list, so that the emote's request is the single one below.
        TakeRequests();

        Tap(Part(PanelId.Controls, "TopRightParent/btn_brow"));
        Tap(Part(PanelId.Emotes, "Panel/Grid/face1/icon"));
        Assert.False(IsOpen(PanelId.Emotes));
        OperateData request = Assert.Single(TakeRequests());
        Assert.Equal((InputType.UseFace, 102001, 40805002), (request.Act, request.Arg1, request.Arg2));
    }

    /// <summary>And not where he was on the screen when he fell. In a bush it would betray him, also one from before.</summary>
    [Fact]
    public void An_emote_stays_over_the_head_of_the_fallen_and_is_not_seen_over_a_hidden_one()
    {
        Begin();
        HeroEntity foe = BattleScene.instance.AllHeroEntities.Find(hero => hero.Camp != Hero.Camp)!;
        foe.Transmit(Hero.LogicPos + new SVector3(3000, 0, 0));
        RunFrames(1);
        foe.Die(null);
        Node emote = Assert.Single(Say());
        // The hero moves away after the fall and the view moves with him, so a place on the screen
        // kept from before would now be wrong.
        Hero.Transmit(Hero.LogicPos - new SVector3(3000, 0, 0));
        RunFrames(3);
        Vector3 head = Battle.ChaseCamera.mainCamera!.WorldToViewport(foe.View.GetTransformByHangPoint(EHangPoint.EHeadPoint)!.Position);
        // The viewport gives a share of the width: 0.25 on a canvas 1000 wide is 250.
        Assert.Equal(head.X * Battle.CanvasRoot.Rect!.Width, emote.Parent!.Rect!.AnchoredPosition.X, 1f);
        foe.HideModel();
        Assert.Empty(Say());
        foe.ShowModel();
        // The emote from before comes back with its owner; the one used while he was hidden adds
        // none.
        Assert.Equal([emote], Emotes());

        List<Node> Say()
        {
            foe.SignalSet.OnUseFaceSignal.Dispatch(102001, 0);
            return Emotes();
        }

        static List<Node> Emotes() => [.. PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.GetAll<Rect>().Select(part => part.Node).Where(part => part.Name == "Face")];
    }

    [Fact]
    public void The_emotes_do_not_stay_over_the_fight()
    {
        Begin();
        Node button = Part(PanelId.Controls, "TopRightParent/btn_brow");
        // Three ways to leave: the same button again, a press on a skill, or 130 frames of doing
        // nothing.
        foreach (Action leave in (Action[])[() => Tap(button), () => Press(PlaceOf(Part(PanelId.Controls, "SkillParent/SkillBtn0"))), () => RunFrames(130)])
        {
            Tap(button);
            Assert.True(IsOpen(PanelId.Emotes));
            leave();
            Assert.False(IsOpen(PanelId.Emotes));
            // The press on the skill leaves the finger down; it is lifted here before the next
            // round taps.
            Release(default);
        }
    }
}
