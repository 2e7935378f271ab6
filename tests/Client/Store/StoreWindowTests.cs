/*
 * Plays the store window as a customer would: buying, being led to a page, and coming back after a
 * lost link. The goods lie on one long strip, so the tests tell the page on view from the strip's
 * position or from the colour of the tab names. Server.Asked shows whether a purchase was really
 * sent. The frames run after a press give the window time to move or to open the next popup.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using static Valley.Client.StoreMgr;

namespace Valley.Tests.Client;

public sealed class StoreWindowTests() : LobbyWindowTest("Window/1900")
{
    private const string Purchase = "info.main.buyGood";

    private static Node Window => UIManager.Inst.GetWindow(Windows.Store)!.Transform;

    private static Rect Strip => Window.Need<Rect>("sv_Store/Viewport/Content");

    [Fact]
    public void Who_has_too_few_diamonds_is_led_to_where_they_are_sold()
    {
        IStoreBaseItem chest = Hub.StoreMgrData.GetStoreInfoList(StoreType.Treasure).Find(good => good.priceType == PriceType.Diamond)!;
        float before = Strip.AnchoredPosition.X;
        // One diamond short sends no purchase; the exact price further down is enough.
        Hub.mUserInfo.Diamond = chest.presentPrice - 1;
        Buy(chest);
        Assert.DoesNotContain(Purchase, Server.Asked);
        // A smaller X means that the strip has moved left, towards pages further right.
        Assert.True(Strip.AnchoredPosition.X < before);

        Hub.mUserInfo.Diamond = chest.presentPrice;
        Buy(chest);
        Assert.Contains(Purchase, Server.Asked);
        Assert.True(Widget(WidgetEnum.ObtainItem).IsOpen);
    }

    /// <summary>
    /// Pets have no page of their own and are looked for among the skins. The title is the text id
    /// of the tab that must be marked.
    /// </summary>
    [Theory]
    [InlineData(ItemType.Hero, StoreType.Hero, 90600119)]
    [InlineData(ItemType.Pet, StoreType.Skin, 90600118)]
    [InlineData(ItemType.Skin, StoreType.Skin, 90600118)]
    public void Who_lacks_something_is_led_to_where_it_is_sold(ItemType type, StoreType page, int title)
    {
        const int store = 1;
        // The last match on the page is taken because the final check also looks for the last card
        // of that name.
        ItemConfig last = Hub.StoreMgrData.GetStoreInfoList(page).Select(goods => goods.Items[0].Config!).Last(item => item.type == type);
        AWindow heroes = UIManager.Inst.GetWindow(Windows.ChooseHero)!;
        UIManager.Inst.CloseWindow(Windows.Store);
        UIManager.Inst.ShowWindow(Windows.ChooseHero);
        Node row = new("row", heroes.Transform);
        row.Add<Rect>();
        // The row stands in the hero window, and pressing its way must close that window and open
        // the store.
        new WaysToGet(row, heroes).Show([store], 0, new Wanted(last.type, last.Owner, last.Subject));
        row.Children[0].Need<IButton>().onClick.Invoke();
        RunFrames(20);
        // A tab name has a btn_Click beside it, and the chosen one is not white. Single fails if
        // no tab or more than one is marked.
        Text chosen = Window.GetAll<Text>().Single(name => name.Node.Name == "txt_Name" && name.Node.Parent!.Find("btn_Click") is not null && name.Color != Color.White);
        Assert.Equal((true, AnalysisInTranslate.GetTableInTranslate(title)), (heroes.IsClose, chosen.text));
        Rect card = Strip.Node.GetAll<Text>().Last(name => name.Node.Name == "txt_Name" && name.text == AnalysisInTranslate.GetTableInTranslate(last.nameID)).Node.Parent!.Rect!;
        // Reaching the page is not enough: the middle of the card itself must lie within the
        // screen's width.
        Assert.InRange(card.LocalToScreen(card.LocalArea.Center).X, 0, Screen.Width);
    }

    [Fact]
    public void After_a_lost_link_the_store_shows_the_page_on_which_it_was()
    {
        Hub.StoreMgrData.MoveIndex(StoreType.Skin);
        // The strip needs time to come to rest before its position is noted, and again after the
        // windows are renewed.
        RunFrames(60);
        float skins = Strip.AnchoredPosition.X;
        UIManager.Inst.RenewWindows();
        RunFrames(60);
        Assert.Equal(skins, Strip.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void A_taken_free_chest_says_when_the_next_one_comes()
    {
        const string Tomorrow = "明天再来";
        Assert.DoesNotContain(Tomorrow, Words());
        Hub.StoreMgrData.Buy(Hub.StoreMgrData.GetStoreInfoList(StoreType.Treasure)[0]);
        RunFrames(5);
        Assert.Contains(Tomorrow, Words());
        // The taken chest can still be pressed, and the tip that answers must also begin with the
        // word for tomorrow.
        Press(Window.GetAll<Text>().First(text => text.text == Tomorrow).Node.Parent!, "img_Bg");
        Assert.Contains(Widget(WidgetEnum.Tips).Transform.GetAll<Text>(), text => text.text.StartsWith("明天", StringComparison.Ordinal));

        // The texts are gathered anew at each call, so the words before and after the purchase can
        // be compared.
        IEnumerable<string> Words() => Window.GetAll<Text>().Select(text => text.text);
    }

    /// <summary>
    /// Opens the purchase popup directly instead of pressing the card, then confirms it there.
    /// </summary>
    private static void Buy(IStoreBaseItem goods)
    {
        Widget(WidgetEnum.BuyItem).Show(goods);
        Press(Widget(WidgetEnum.BuyItem).Transform, "img_Bg/btn_Buy");
        RunFrames(20);
    }
}
