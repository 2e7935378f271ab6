/*
 * Checks the queue of rewards and the popup that shows them page by page. Tests fill an
 * ObtainInfo, hand it to the queue and read which page is open; Press goes on to the next page, or
 * closes the popup after the last. Two switches of the queue, giftCount and IsWaiting, hold things
 * back, and the tests check that they also let go again.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class RewardPopupTests() : LobbyWindowTest("Window/1800")
{
    private const int Chest = 1200004, Card = 700001, Fragments = 411001, Skin = 110303, ChestOfDiamonds = 6204;

    private static CommonObtainItemMgr Queue => Hub.obtainMgr;

    private static WidgetWindow Popup => Widget(WidgetEnum.ObtainItem);

    [Fact]
    public void Chest_skill_and_items_come_one_after_another_then_all_items_then_the_next_reward()
    {
        ObtainInfo first = Items(Card, Fragments, Skin), second = Items(Card), third = Items(Card, Skin);
        first.SetBoxInfo(Chest);
        first.SetSkillID(SqliteHelper.DB.GetTable<Skillinfo>()[0].Id);
        Queue.AddObtainItem(first, false);
        Queue.AddObtainItem(second, false);
        // True leads straight to the page with all items, so the third reward adds only ShowTotal.
        // The second, with a single item, adds only ObtainCommon. The first goes through its
        // chest, its skill and its three items before its own ShowTotal.
        Queue.AddObtainItem(third, true);
        List<string> pages = [];
        while (Popup.IsOpen)
        {
            // Single fails if two pages are open at once. [10..] cuts off the ten letters of
            // "SubWindow_".
            pages.Add(Popup.Transform.Children.Single(page => page is { Active: true } && page.Name.StartsWith("SubWindow_", StringComparison.Ordinal)).Name[10..]);
            Press();
        }
        Assert.Equal(["ObtainBox", "ObtainSkill", "ObtainCommon", "ObtainFragment", "ObtainSkin", "ShowTotal", "ObtainCommon", "ShowTotal"], pages);
    }

    [Fact]
    public void A_bought_chest_stays_until_its_contents_are_known()
    {
        ObtainInfo chest = new();
        chest.SetBoxInfo(Chest);
        // Tells the queue that the contents are still on their way. Until this is 0 again, a press
        // must not close the chest.
        Queue.giftCount = 1;
        Queue.AddObtainItem(chest, false);
        Press();
        Assert.True(Popup.IsOpen);
        Queue.giftCount = 0;
        Press();
        Assert.False(Popup.IsOpen);
    }

    [Fact]
    public void A_chest_of_diamonds_is_so_many_diamonds_not_so_many_chests()
    {
        Hub.StoreMgrData.ReqCharge(ChestOfDiamonds);
        string name = AnalysisInTranslate.GetTableInTranslate(Hub.BagMgr.GetItemConfigByID(Goods.Diamonds)!.nameID);
        Node words = Popup.Transform.Need("SubWindow_ObtainCommon/words");
        // One purchase shows 1,220 diamonds, with the name of the diamonds and not that of the
        // pack.
        Assert.Equal(("X1,220", name), (words.Need<Text>("txt_Num").text, words.Need<Text>("txt_Item").text));
    }

    /// <summary>
    /// The item is the same in both cases, and only isUse decides which title its page has.
    /// </summary>
    [Theory]
    [InlineData(false, 92400106)]
    [InlineData(true, 92400101)]
    public void A_card_that_lends_a_hero_is_a_card_until_it_is_used(bool isUsed, int title)
    {
        const int TrialOfGloam = 511003;
        ObtainInfo obtained = new() { isUse = isUsed };
        obtained.Add(TrialOfGloam, 1);
        Queue.AddObtainItem(obtained, false);
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(title), Popup.Transform.Need<Text>("SubWindow_ObtainSkin/title").text);
    }

    [Fact]
    public void Before_the_wheel_stands_nothing_tells_its_prize()
    {
        Hub.uIWidgetGolDatedMgr.Show();
        Text gold = Widget(WidgetEnum.Gold).Transform.Need<Text>("ctrl_Main/Group/gold_Button/money_num");
        string before = gold.text;
        // Holds back the popup and the gold on display, though the payment and the reward have
        // already happened.
        Queue.IsWaiting = true;
        SampleBag.Pay(Currency.Gold, 500);
        Queue.AddObtainItem(Card, 1);
        Assert.Equal((before, false), (gold.text, Popup.IsOpen));
        Queue.IsWaiting = false;
        // No frame has run since IsWaiting was cleared, so both must follow from the change
        // itself.
        Assert.NotEqual(before, gold.text);
        Assert.True(Popup.IsOpen);
    }

    /// <summary>
    /// A click at once counts as going on and closes the last page. After 30 frames of holding, the
    /// player is reading about the item, and letting go must not close it.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    public void On_the_last_page_a_press_on_an_item_goes_on_unless_one_reads_about_it(int framesHeld, bool staysOpen)
    {
        Queue.AddObtainItem(Items(Card, Skin), true);
        IButton item = Popup.Transform.Need("SubWindow_ShowTotal").GetAll<IButton>()[0];
        item.onDownClick.Invoke();
        RunFrames(framesHeld);
        item.onClick.Invoke();
        Assert.Equal(staysOpen, Popup.IsOpen);
    }

    [Fact]
    public void What_waits_at_a_logout_is_not_for_the_next_player()
    {
        // Two rewards and an expected gift are left waiting, so that the reset has both numbers to
        // clear.
        foreach (int item in (int[])[Card, Skin]) Queue.AddObtainItem(item, 1);
        Queue.giftCount = 1;
        Hub.ResetData();
        Assert.Equal((0, 0), (Queue.queueCount, Queue.giftCount));
    }

    /// <summary>
    /// Puts one of each id into a new ObtainInfo, in the order given.
    /// </summary>
    private static ObtainInfo Items(params ReadOnlySpan<int> ids)
    {
        ObtainInfo obtained = new();
        foreach (int id in ids) obtained.Add(id, 1);
        return obtained;
    }

    /// <summary>
    /// The background is what takes the player on, whichever page is open.
    /// </summary>
    private static void Press() => Press(Popup.Transform, "rimg_Bg");
}
