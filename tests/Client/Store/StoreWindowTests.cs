using Valley.Client;
using Valley.Engine;
using static Valley.Client.StoreMgr;

namespace Valley.Tests.Client;

public sealed class StoreWindowTests() : LobbyWindowTest("Window/1900")
{
    private const string Purchase = "info.main.buyGood";

    private static Node Window => UIManager.Inst.GetWindow(Windows.Store)!.Transform;

    private static Rect Strip => Window.Find<Rect>("sv_Store/Viewport/Content")!;

    [Fact]
    public void Who_has_too_few_diamonds_is_led_to_where_they_are_sold()
    {
        IStoreBaseItem chest = Hub.StoreMgrData.GetStoreInfoList(StoreType.Treasure).Find(good => good.priceType == PriceType.Diamond)!;
        float before = Strip.AnchoredPosition.X;
        Hub.mUserInfo.Diamond = chest.presentPrice - 1;
        Buy(chest);
        Assert.DoesNotContain(Purchase, Server.Asked);
        Assert.True(Strip.AnchoredPosition.X < before);

        Hub.mUserInfo.Diamond = chest.presentPrice;
        Buy(chest);
        Assert.Contains(Purchase, Server.Asked);
        Assert.True(Widget(WidgetEnum.ObtainItem).IsOpen);
    }

    private static void Buy(IStoreBaseItem goods)
    {
        Widget(WidgetEnum.BuyItem).Show(goods);
        Press(Widget(WidgetEnum.BuyItem).Transform, "img_Bg/btn_Buy");
        RunFrames(20);
    }
}
