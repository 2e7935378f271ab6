using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class SocialPanelTests : PlayedBattle
{
    private static string Picture(int man) => Part(7, $"Panel/SmallMan/img{man}").Need<Image>().Sprite!.Name[^5..^4];

    private static bool IsOpen(int panel) => PanelManager.Inst.GetPanel(panel)!.IsActive;

    [Fact]
    public void A_vote_that_fails_shows_who_agreed_and_locks_the_next_one()
    {
        Begin();
        MobaGameSignalSet signals = Battle.SignalSet;
        signals.OnShowWaitSurrenderPanelSignal.Dispatch(1);
        Assert.True(IsOpen(7) && Part(7, "Panel/BtnGroup").Active);
        RunFrames(100);
        float waited = Part(7, "Panel/SurrenderProgress/Slider").Need<Slider>().Value;
        signals.OnShowWaitOtherPlayerPanelSignal.Dispatch(2);
        Assert.False(Part(7, "Panel/BtnGroup").Active);
        Assert.InRange(waited, 0.3f, Part(7, "Panel/SurrenderProgress/Slider").Need<Slider>().Value);

        signals.OnShowResultPanelSignal.Dispatch(1, false);
        Assert.Equal("123", Picture(0) + Picture(1) + Picture(2));
        RunFrames(42);
        Assert.False(IsOpen(7));
        Tap(Part(1, "TopRightParent/btn_set"));
        Assert.False(Part(11, "Panel/btn_surrender").Need<IButton>().interactable);
        Assert.Matches(@"\((60|59)s\)", Part(11, "Panel/btn_surrender/Text").Need<Text>().text);
    }

    [Fact]
    public void The_volume_follows_the_finger_and_an_emote_is_one_tap()
    {
        Begin();
        Tap(Part(1, "TopRightParent/btn_set"));
        Tap(Part(11, "Panel/MusicSlider"));
        Assert.Equal(0.5f, AudioMgr.Inst.m_GlobalBgmVolume, 0.02f);
        Tap(Part(11, "Panel/SoundToggle"));
        Assert.True(AudioMgr.Inst.isMuteSoundEffect);
        Tap(Part(11, "Panel/btn_Close"));
        TakeRequests();

        Tap(Part(1, "TopRightParent/btn_brow"));
        Tap(Part(6, "Panel/Grid/face1/icon"));
        Assert.False(IsOpen(6));
        OperateData request = Assert.Single(TakeRequests());
        Assert.Equal((InputType.UseFace, 102001, 40805002), (request.Act, request.Arg1, request.Arg2));
    }

    [Fact]
    public void The_emotes_do_not_stay_over_the_fight()
    {
        Begin();
        Node button = Part(1, "TopRightParent/btn_brow");
        foreach (Action leave in (Action[])[() => Tap(button), () => Press(PlaceOf(Part(1, "SkillParent/SkillBtn0"))), () => RunFrames(130)])
        {
            Tap(button);
            Assert.True(IsOpen(6));
            leave();
            Assert.False(IsOpen(6));
            Release(default);
        }
    }
}
