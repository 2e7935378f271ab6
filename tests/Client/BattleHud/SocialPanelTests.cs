using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class SocialPanelTests : PlayedBattle
{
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
        Assert.InRange(waited, 0.3f, Part(PanelId.Surrender, "Panel/SurrenderProgress/Slider").Need<Slider>().Value);

        signals.OnShowResultPanelSignal.Dispatch(1, false);
        Assert.Equal("123", Picture(0) + Picture(1) + Picture(2));
        RunFrames(42);
        Assert.False(IsOpen(PanelId.Surrender));
        Tap(Part(PanelId.Controls, "TopRightParent/btn_set"));
        Assert.False(Part(PanelId.Settings, "Panel/btn_surrender").Need<IButton>().interactable);
        Assert.Matches(@"\((60|59)s\)", Part(PanelId.Settings, "Panel/btn_surrender/Text").Need<Text>().text);
    }

    [Fact]
    public void The_volume_follows_the_finger_and_an_emote_is_one_tap()
    {
        Begin();
        Tap(Part(PanelId.Controls, "TopRightParent/btn_set"));
        Tap(Part(PanelId.Settings, "Panel/MusicSlider"));
        Assert.Equal(0.5f, AudioMgr.Inst.m_GlobalBgmVolume, 0.02f);
        Tap(Part(PanelId.Settings, "Panel/SoundToggle"));
        Assert.True(AudioMgr.Inst.isMuteSoundEffect);
        Tap(Part(PanelId.Settings, "Panel/btn_Close"));
        TakeRequests();

        Tap(Part(PanelId.Controls, "TopRightParent/btn_brow"));
        Tap(Part(PanelId.Emotes, "Panel/Grid/face1/icon"));
        Assert.False(IsOpen(PanelId.Emotes));
        OperateData request = Assert.Single(TakeRequests());
        Assert.Equal((InputType.UseFace, 102001, 40805002), (request.Act, request.Arg1, request.Arg2));
    }

    [Fact]
    public void The_emotes_do_not_stay_over_the_fight()
    {
        Begin();
        Node button = Part(PanelId.Controls, "TopRightParent/btn_brow");
        foreach (Action leave in (Action[])[() => Tap(button), () => Press(PlaceOf(Part(PanelId.Controls, "SkillParent/SkillBtn0"))), () => RunFrames(130)])
        {
            Tap(button);
            Assert.True(IsOpen(PanelId.Emotes));
            leave();
            Assert.False(IsOpen(PanelId.Emotes));
            Release(default);
        }
    }
}
