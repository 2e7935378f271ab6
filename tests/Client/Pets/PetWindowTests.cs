/*
 * Plays through the pet window: wearing a skin, going to the store and back, and leaving a page in
 * haste. Open picks a pet from the window's list, and Page then finds the page with its skills and
 * skins. Most steps invoke a button's click directly, while the tests about haste send pointer
 * input, because there the timing between frames matters.
 */
using System.Numerics;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class PetWindowTests() : LobbyWindowTest("Window/700")
{
    private const int Fox = 1001, FoxLooks = 102, Jelly = 1004;

    /// <summary>
    /// Looked up anew at each use, so it follows the window that is there now. The window must
    /// exist already.
    /// </summary>
    private static Node Page => UIManager.Inst.GetWindow(Windows.PetSelectUi)!.Transform.Need("Sub_SkillAndSkin");

    [Fact]
    public void A_look_that_is_worn_offers_no_button_to_put_it_on()
    {
        Open(Fox);
        Node wear = Page.Need("skinPanel/wear");
        Assert.False(wear.Active);
        // Selects the skin beside the worn one. That is FoxLooks, as the last line shows, and the
        // button appears because it is not worn yet.
        Press(Page.Need("skinPanel").GetAll<EnhanceItem>().First(item => item.CurveOffSetIndex == 1).Node);
        Assert.True(wear.Active);
        Press(Page, "skinPanel/wear");
        Assert.Equal((FoxLooks, false), (Hub.petDateMgr.CarriedSkin, wear.Active));
    }

    [Fact]
    public void The_store_opens_where_this_pet_is_sold()
    {
        Open(Jelly);
        Press(Page.Need("ctrl_Lockimg/ctrl_Lock").Children[0]);
        Rect strip = UIManager.Inst.GetWindow(Windows.Store)!.Transform.Need<Rect>("sv_Store/Viewport/Content");
        string jelly = AnalysisInTranslate.GetTableInTranslate(PetSelectUiMgr.PetName(PetSelectUiMgr.GetHeroInfoDic(Jelly)[0]));
        Rect card = strip.Node.GetAll<Text>().Last(name => name.Node.Name == "txt_Name" && name.text == jelly).Node.Parent!.Rect!;
        // The centre of the pet's card must lie within the width of the screen, so a strip that
        // was left scrolled elsewhere would fail.
        Assert.InRange(card.LocalToScreen(card.LocalArea.Center).X, 0, Screen.Width);
    }

    [Fact]
    public void A_pets_page_is_there_again_after_a_way_to_the_store_but_not_for_whoever_comes_from_the_lobby()
    {
        Open(Jelly);
        Press(Page.Need("ctrl_Lockimg/ctrl_Lock").Children[0]);
        UIManager.Inst.GetWindow(Windows.Store)!.BackTrack();
        Assert.True(Page.Active);
        // A battle begins, and is over.
        UIManager.Inst.CloseAllWindows();
        UIManager.Inst.ShowWindow(Windows.Main);
        // Coming from the lobby names no pet, so the page that the way back from the store
        // restored must not appear again.
        Hub.petDateMgr.OpenPet(PetSelectUiMgr.NoPet);
        Assert.False(Page.Active);
    }

    [Fact]
    public void What_is_told_of_a_skill_goes_with_its_page_however_soon_that_is_left()
    {
        Open(Fox);
        RunFrames(10);
        // What somebody does while the picture stands still comes frame by frame afterwards.
        foreach (string part in (string[])["skillPanel/skillIco", "back_Button"])
        {
            Rect button = Page.Need<Rect>(part);
            Vector2 place = button.LocalToScreen(button.LocalArea.Center);
            Input.Press(place);
            Input.Release(place);
        }
        // By now two presses and two releases have been sent without a frame between them. Eight
        // frames leave room for all four, and for the description to open and be closed along with
        // the page.
        RunFrames(8);
        Assert.Equal((false, false), (Page.Active, Widget(WidgetEnum.SkillDes).IsOpen));
    }

    /// <summary>The page has its arrow where all windows have theirs.</summary>
    [Fact]
    public void Two_quick_clicks_on_the_arrow_lead_from_a_pet_to_the_main_scene()
    {
        Open(Fox);
        Rect arrow = Page.Need<Rect>("back_Button");
        // Measured once, before the first click, so the second click lands on the same spot even
        // though the page has begun to go. The first click leaves the pet and the second leaves
        // the window.
        Vector2 place = arrow.LocalToScreen(arrow.LocalArea.Center);
        for (int click = 0; click < 2; click++)
        {
            Input.Press(place);
            Input.Release(place);
            RunFrames(3);
        }
        Assert.Equal(Windows.Main, (Windows)UIManager.Inst.FindNowWindow());
    }

    /// <summary>
    /// Relies on the window's list having the same order as Allpet, since the pet's index there
    /// picks the item.
    /// </summary>
    private static void Open(int pet)
    {
        IPageList list = UIManager.Inst.GetWindow(Windows.PetSelectUi)!.Transform.GetAll<IPageList>()[0];
        Press(list.GetItemByIndex(Hub.petDateMgr.Allpet.IndexOf(pet))!);
    }

    /// <summary>
    /// Calls the listeners without asking whether a pointer could reach the button, then gives
    /// their effects two frames.
    /// </summary>
    private static void Press(Node button)
    {
        button.Need<IButton>().onClick.Invoke();
        RunFrames(2);
    }
}
