/*
 * Drives the profile window by its tabs and buttons and checks what outlives a change of page. One
 * test closes the windows while a hero model is on the stage, the other switches pages while an
 * answer is still held back.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class ProfileWindowTests() : LobbyWindowTest("Window/800")
{
    private const int Banners = 1, Portraits = 2;

    private static Node Window => UIManager.Inst.GetWindow(Windows.PersonalDate)!.Transform;

    [Fact]
    public void A_battle_that_begins_takes_the_hero_among_the_banners_away()
    {
        Node stage = Window.Need("SubWindow_manifestation/showPanel/tran_Model");
        ChooseTab(Banners);
        Assert.NotEmpty(stage.Children);
        UIManager.Inst.CloseAllWindows();
        Assert.Empty(stage.Children);
    }

    [Fact]
    public void A_portrait_that_is_granted_late_does_not_become_a_frame()
    {
        PersonalDateInfo profile = Hub.personalDateMgr.personalDateInfo;
        // The last unlocked portrait is wanted; the frame in use is noted because it must stay as
        // it is.
        int frame = profile.frameAt, wanted = profile.unlockHead[^1];
        DelayedGateway line = new(Gateway.Link);
        ChooseTab(Portraits);
        Node page = Window.Need("SubWindow_headPortrait");
        Press(page, $"PageList/ViewPort/Content/{profile.unlockHead.Count - 1}");
        // The delaying link goes in just before the confirmation, so its answer arrives after the
        // page has changed to frames.
        Gateway.Link = line;
        Press(page, "affirm_Button");
        Press(page, "PictureFrame_Button");
        line.LetThrough();
        Assert.Equal((wanted, frame), (profile.headAt, profile.frameAt));
    }

    private static void ChooseTab(int tab)
    {
        // The tab constants count the visible btn_Click buttons in tree order, starting at 0.
        Window.Need("ctrl_Tab").GetAll<IButton>().Where(button => button is { Node: { Name: "btn_Click", ActiveInTree: true } }).ElementAt(tab).onClick.Invoke();
        RunFrames(2);
    }
}
