/*
 * Builds one section of the store and keeps it in step with the goods that StoreMgr lists for its
 * page. SetItemList adds cards where they are too few, fills them in the order of the goods, hides
 * the spare ones and starts the countdown. When that ends, the offers are requested again, with
 * GoodsChanged to be dispatched on the answer. Widen works only after SetItemList has found goods
 * once, since the card's size is taken there.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using static Valley.Client.StoreMgr;

namespace Valley.Client;

/// <summary>One page of the store: a section of its strip with a title and the cards below it.</summary>
public sealed class StoreItemList
{
    private const string Section = "Windows/Store/StoreGridLayoutItem", Small = "Windows/Store/CommonStoreItem", Tall = "Windows/Store/StoreSkinItem";

    /// <summary>By page.</summary>
    private static readonly int[] _pageTitles = [0, 90600102, 90600103, 90600104, 90600105, 90600106, 90600107, 90600108];

    private readonly StoreType _type;
    private readonly Text _titleText, _timeText;
    private readonly GridLayout _layout;
    /// <summary>
    /// Only grows; a card's place is that of its goods in StoreMgr's list, on which FindCard
    /// relies.
    /// </summary>
    private readonly List<Node> _itemList = [];
    private readonly Countdown _countdown = new();
    private Vector2? _cardSize;

    public StoreItemList(Node parent, StoreType type)
    {
        _type = type;
        storeGO = BResources.Load<Template>(Section)!.Copy(parent);
        _titleText = storeGO.Need<Text>("txt_Title");
        _timeText = storeGO.Need<Text>("txt_Time");
        _layout = storeGO.Need<GridLayout>("ctrl_Item");
    }

    public Node storeGO { get; }

    public IEnumerable<Node> Cards => _itemList.Where(card => card.Active);

    /// <summary>Nothing for what is not on sale here.</summary>
    public Node? FindCard(Wanted wanted)
    {
        int place = Hub.StoreMgrData.GetStoreInfoList(_type).FindIndex(goods => goods.Items.Any(item => item.Config is { } config && wanted.IsIn(config)));
        // A place of -1, for goods not found, gives null here.
        return _itemList.ElementAtOrDefault(place);
    }

    public bool IsTall => _type is StoreType.Skin or StoreType.Hero;

    /// <summary>Takes no room without goods.</summary>
    public void SetItemList()
    {
        // Comes before the early return, so that a page that has lost its goods doesn't go on
        // counting.
        StopCounting();
        List<IStoreBaseItem> goods = Hub.StoreMgrData.GetStoreInfoList(_type);
        storeGO.Active = goods.Count > 0;
        if (goods.Count == 0) return;
        AnalysisInTranslate.SetText(_titleText, _pageTitles[(int)_type]);
        while (_itemList.Count < goods.Count) _itemList.Add(BResources.Load<Template>(IsTall ? Tall : Small)!.Copy(_layout.Node));
        // On other pages best is null, which equals no goods, so their marks are switched off.
        IStoreBaseItem? best = _type is StoreType.DiamondGift or StoreType.CoinGift ? goods.MaxBy(AmountForPrice) : null;
        for (int i = 0; i < _itemList.Count; i++)
        {
            _itemList[i].Active = i < goods.Count;
            if (!_itemList[i].Active) continue;
            StoreCard.Show(_itemList[i], goods[i]);
            if (_itemList[i].Find("best") is { } mark) mark.Active = goods[i] == best;
        }
        // Taken once, before Widen first sets the cells, so that later widening starts from the
        // card's own size.
        _cardSize ??= _itemList[0].Rect!.Size;
        // Tall cards stand in one row, small ones in two: five goods make three columns, four make
        // two.
        _layout.Columns = IsTall ? goods.Count : (goods.Count + 1) / 2;
        Widen(0);
        CountDown(SecondsLeft(goods));
    }

    public int Columns => _layout.Columns;

    /// <summary>Gives each card so much more than it needs.</summary>
    public void Widen(float more)
    {
        // Adds to the size first measured, not to the present one, so repeated calls don't add up;
        // 0 restores it.
        _layout.CellSize = _cardSize!.Value + new Vector2(more, 0);
        storeGO.Rect!.SetSize(Axis.Horizontal, _layout.PreferredSize.X);
    }

    public void StopCounting()
    {
        _countdown.Stop();
        _timeText.Node.Active = false;
    }

    /// <summary>
    /// 500 for 45 beats 60 for 6, with about 11.1 against 10. A price of 0 counts as 1, which
    /// avoids dividing by zero.
    /// </summary>
    private static float AmountForPrice(IStoreBaseItem goods) => goods.Items is [var first, ..] ? (float)first.Amount / Math.Max(1, goods.presentPrice) : 0;

    /// <summary>Nothing for what is always there.</summary>
    private long SecondsLeft(List<IStoreBaseItem> goods)
    {
        int now = Hub.mUserInfo.GetStampServerTime();
        // The offer that ends first sets the time. Without offers the minimum is 0, so the result
        // is negative and CountDown shows nothing.
        return _type switch
        {
            StoreType.DaliySale => goods.OfType<ShopActivityInfo>().Select(offer => offer.endTime).DefaultIfEmpty().Min() - now,
            StoreType.DaliyChoiceness or StoreType.Skin or StoreType.Hero => Hub.mUserInfo.GetNextZeroTime() - now,
            _ => 0,
        };
    }

    private void CountDown(long seconds)
    {
        // The time stays hidden then, as StopCounting left it.
        if (seconds <= 0) return;
        _timeText.Node.Active = true;
        _countdown.Start(seconds, left => _timeText.text = TimeLeft.Tell(left), () =>
            Hub.StoreMgrData.ReqGetShopActivityGoods(Hub.StoreMgrData.GoodsChanged.Dispatch));
    }
}
