using Valley.Engine;
using Valley.Foundation;
using static Valley.Client.StoreMgr;

namespace Valley.Client;

/// <summary>One page of the store: a section of its strip with a title and the cards below it.</summary>
public sealed class StoreItemList
{
    private const string Section = "Windows/Store/StoreGridLayoutItem", Small = "Windows/Store/CommonStoreItem", Tall = "Windows/Store/StoreSkinItem";

    /// <summary>By page.</summary>
    private static readonly int[] storeTypeName = [0, 90600102, 90600103, 90600104, 90600105, 90600106, 90600107, 90600108];

    private readonly StoreType type;
    private readonly Text txt_Title, txt_Time;
    private readonly GridLayout layout;
    private readonly List<Node> itemList = [];
    private readonly Countdown countdown = new();

    public StoreItemList(Node parent, StoreType type)
    {
        this.type = type;
        storeGO = BResources.Load<Template>(Section)!.Copy(parent);
        txt_Title = storeGO.Find<Text>("txt_Title")!;
        txt_Time = storeGO.Find<Text>("txt_Time")!;
        layout = storeGO.Find<GridLayout>("ctrl_Item")!;
    }

    public Node storeGO { get; }

    private bool IsTall => type is StoreType.Skin or StoreType.Hero;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    /// <summary>Takes no room without goods.</summary>
    public void SetItemList()
    {
        StopCounting();
        List<IStoreBaseItem> goods = Hub.StoreMgrData.GetStoreInfoList(type);
        storeGO.Active = goods.Count > 0;
        if (goods.Count == 0) return;
        AnalysisInTranslate.SetText(txt_Title, storeTypeName[(int)type]);
        while (itemList.Count < goods.Count) itemList.Add(BResources.Load<Template>(IsTall ? Tall : Small)!.Copy(layout.Node));
        for (int i = 0; i < itemList.Count; i++)
        {
            itemList[i].Active = i < goods.Count;
            if (itemList[i].Active) StoreCard.Show(itemList[i], goods[i]);
        }
        layout.CellSize = itemList[0].Rect!.Size;
        layout.Columns = IsTall ? goods.Count : (goods.Count + 1) / 2;
        storeGO.Rect!.SetSize(Axis.Horizontal, layout.PreferredSize.X);
        CountDown(SecondsLeft(goods));
    }

    public void StopCounting()
    {
        countdown.Stop();
        txt_Time.Node.Active = false;
    }

    /// <summary>Nothing for what is always there.</summary>
    private long SecondsLeft(List<IStoreBaseItem> goods)
    {
        int now = Hub.mUserInfo.GetStampServerTime();
        return type switch
        {
            StoreType.DaliySale => goods.OfType<ShopActivityInfo>().Select(offer => offer.endTime).DefaultIfEmpty().Min() - now,
            StoreType.DaliyChoiceness or StoreType.Skin or StoreType.Hero => Hub.mUserInfo.GetNextZeroTime() - now,
            _ => 0,
        };
    }

    private void CountDown(long seconds)
    {
        if (seconds <= 0) return;
        txt_Time.Node.Active = true;
        countdown.Start(seconds, left => txt_Time.text = TimeLeft.Tell(left), () =>
            Hub.StoreMgrData.ReqGetShopActivityGoods(() => Hub.StoreMgrData.Data.SetData("OnShopRefresh", null, true)));
    }
}
