using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using static Valley.Client.StoreMgr;

namespace Valley.Client;

/// <summary>The store: one strip with a section for each page. Tabs move it, and follow when a hand does.</summary>
[UIAttribute(Windows.Store, "Windows/Store/Window_Store")]
public sealed class Window_Store(string path) : LobbyWindow(path, showsMoney: true)
{
    private const float SecondsToMove = 0.35f;

    /// <summary>What stays free before a card that stands at the left edge: less than the gap to the one before it.</summary>
    private const float AtEdge = 12;

    /// <summary>How much of the view goes by at one press.</summary>
    private const float ShareOfStep = 0.8f;

    /// <summary>About so much of the view may stay empty at the end of the strip.</summary>
    private const float LargestEndGap = 0.26f;

    /// <summary>The keeper needs so much of the strip's end for himself.</summary>
    private const float RoomForKeeper = 240;

    /// <summary>The tabs in their order.</summary>
    private static readonly (StoreType Page, int Name, string Icon)[] _showTypeList =
    [
        (StoreType.DaliySale, 90600116, "Sign/calendar"), (StoreType.DaliyChoiceness, 90600117, "Sign/star"), (StoreType.Skin, 90600118, "Sign/person"),
        (StoreType.Hero, 90600119, "Sign/swords"), (StoreType.Treasure, 90600120, "Img/Dynamic_ItemIcon/item_chest_traveller"),
        (StoreType.DiamondGift, 90600123, GetCurrencyIconPath(PriceType.Diamond)), (StoreType.CoinGift, 90600124, GetCurrencyIconPath(PriceType.Coin)),
    ];

    [TransformPath("sv_Store")] private readonly ScrollView _storeScroll = null!;
    [TransformPath("sv_Store/Viewport/Content")] private readonly Rect _content = null!;
    [TransformPath("keeper")] private readonly Node _keeper = null!;
    [TransformPath("btn_Next")] private readonly IButton _nextButton = null!;
    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;

    private StoreItemList[] _sections = [];
    private WindowTab _windowTab = null!;

    /// <summary>Where a tab has brought the strip: there it doesn't choose another one by itself.</summary>
    private float _restsAt;

    private bool _isFollowing;

    /// <summary>What the player wants to see. Its section may come only with an answer of the server.</summary>
    private StoreType _wanted;

    /// <summary>What he came for: its card is to be seen at once, however long the row is.</summary>
    private Wanted? _wantedGoods;

    private bool[] _shown = [];

    private float Place => -_content.AnchoredPosition.X;

    private float LastPlace => Math.Max(0, _content.Width - _storeScroll.Rect.Width);

    public override void Init()
    {
        base.Init();
        _sections = [.. _showTypeList.Select(tab => new StoreItemList(_content.Node, tab.Page))];
        _windowTab = new WindowTab(this, _tab)
        {
            Names = [.. _showTypeList.Select(tab => tab.Name)],
            Icons = [.. _showTypeList.Select(tab => tab.Icon)],
            IsTabShowFun = IsShown,
            OnClickTabEvent = MoveTo,
        };
        _windowTab.UpdateTab(_showTypeList.Length);
        _windowTab.ShowBadge(Array.FindIndex(_showTypeList, tab => tab.Page == StoreType.Treasure), Windows.Store);
        _storeScroll.ValueChanged.AddListener(_ => FollowStrip());
        _nextButton.onClick.AddListener(() => MoveStrip(Math.Min(Place + _storeScroll.Rect.Width * ShareOfStep, LastPlace)));
        Follow(Hub.StoreMgrData.GoodsChanged, UpdateUI);
        Follow(Hub.ChooseHeroData.FragmentsGained, UpdateUI);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _wantedGoods = data?.GetData<Wanted>(nameof(Wanted));
        if (_wantedGoods is not null) Hub.StoreMgrData.m_OpenType = PageOf(_wantedGoods);
        _wanted = Hub.StoreMgrData.AutoSelectOpenType(Hub.StoreMgrData.m_OpenType);
        UpdateUI();
        _windowTab.OnTagClick(TabOf(_wanted), isAnim: false);
        Hub.StoreMgrData.m_OpenType = StoreType.None;
        Hub.StoreMgrData.ReqGetShopActivityGoods(UpdateIfOpen);
        Tweens.Kill(_content);
        _content.AnchoredPosition = new Vector2(-_restsAt, 0);
    }

    public override void Close()
    {
        foreach (StoreItemList section in _sections) section.StopCounting();
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Close();
    }

    public void MoveToIndex(StoreType type)
    {
        (_wanted, _wantedGoods) = (type, null);
        _windowTab.OnTagClick(TabOf(type), isAnim: false);
    }

    private void UpdateIfOpen()
    {
        if (!IsClose) UpdateUI();
    }

    private void UpdateUI()
    {
        foreach (StoreItemList section in _sections) section.SetItemList();
        _windowTab.UpdateTab(_showTypeList.Length);
        EndOnCard();
        bool[] shown = [.. Enumerable.Range(0, _sections.Length).Select(IsShown)];
        if (shown.SequenceEqual(_shown)) return;
        _shown = shown;
        _windowTab.OnTagClick(TabOf(_wanted), isAnim: false);
    }

    /// <summary>
    /// The strip is so long that a whole card stands at the left when it has come to its end: on a wide window the first one
    /// of a section, below its heading, and the cards from there on share the room that is left.
    /// </summary>
    private void EndOnCard()
    {
        RowLayout row = _content.Need<RowLayout>();
        row.Padding = row.Padding with { Right = row.Padding.Left };
        LayoutQueue.RunNow(_storeScroll.Node);
        LayoutQueue.RunNow(_content.Node);
        float last = LastPlace;
        StoreItemList[] shown = [.. _sections.Where(section => section.storeGO.Active)];
        float nextCard = NextAfter(shown.SelectMany(section => section.Cards).Select(PlaceOf)), nextSection = NextAfter(shown.Select(section => StartOf(section.storeGO)));
        float first = nextSection > last && nextSection - last < _storeScroll.Rect.Width * LargestEndGap ? nextSection : nextCard;
        StoreItemList[] ending = [.. shown.SkipWhile(section => StartOf(section.storeGO) < first)];
        // Beside narrower cards of their kind they would look wrong.
        if (first == nextSection && ending.Length < shown.Length && shown[^(ending.Length + 1)].IsTall)
        {
            float more = (first - last) / ending.Sum(section => section.Columns);
            foreach (StoreItemList section in ending) section.Widen(more);
        }
        else row.Padding = row.Padding with { Right = row.Padding.Left + first - last };
        LayoutQueue.RunNow(_content.Node);

        float NextAfter(IEnumerable<float> starts) => starts.Where(start => start >= last).DefaultIfEmpty(last).Min();
    }

    private bool IsShown(int tab) => _sections[tab].storeGO.Active;

    /// <summary>Pets are sold beside the skins.</summary>
    private static StoreType PageOf(Wanted wanted) => wanted.Type == ItemType.Hero ? StoreType.Hero : StoreType.Skin;

    /// <summary>The first tab with goods for a page that has none.</summary>
    private int TabOf(StoreType type)
    {
        int tab = Array.FindIndex(_showTypeList, shown => shown.Page == type);
        return tab >= 0 && IsShown(tab) ? tab : Enumerable.Range(0, _sections.Length).FirstOrDefault(IsShown);
    }

    /// <summary>Where the strip has to be to begin with this section, as far as it reaches.</summary>
    private float PlaceOf(int tab) => Math.Clamp(StartOf(_sections[tab].storeGO), 0, LastPlace);

    /// <summary>Where the strip has to be for this card to stand at the left edge.</summary>
    private float PlaceOf(Node card) => StartOf(card) + _content.Need<RowLayout>().Padding.Left - AtEdge;

    private float StartOf(Node part)
    {
        float left = _content.Node.ToLocal(part.ToWorld(new Vector3(part.Rect!.LocalArea.Min, 0))).X - _content.LocalArea.X;
        return left - _content.Need<RowLayout>().Padding.Left;
    }

    private void MoveTo(int tab)
    {
        if (tab != TabOf(_wanted)) (_wanted, _wantedGoods) = (_showTypeList[tab].Page, null);
        if (_isFollowing) return;
        _restsAt = _wantedGoods is not null && _sections[tab].FindCard(_wantedGoods) is { } card ? Math.Clamp(PlaceOf(card), 0, LastPlace) : PlaceOf(tab);
        MoveStrip(_restsAt);
    }

    private void MoveStrip(float place)
    {
        _storeScroll.StopMovement();
        Tweens.Kill(_content);
        _content.MoveAnchoredTo(new Vector2(-place, 0), SecondsToMove).SetEase(Ease.OutCubic).InRealTime().OnComplete(ChooseTabInView);
    }

    private void FollowStrip()
    {
        bool isAtEnd = Place >= LastPlace - 1;
        _nextButton.Node.Active = !isAtEnd;
        _keeper.Active = isAtEnd && _content.Need<RowLayout>().Padding.Right >= RoomForKeeper;
        if (!Tweens.IsTweening(_content)) ChooseTabInView();
    }

    private void ChooseTabInView()
    {
        if (MathF.Abs(Place - _restsAt) < 1) return;
        _restsAt = -1;
        int[] shown = [.. Enumerable.Range(0, _sections.Length).Where(IsShown)];
        if (shown.Length == 0) return;
        int tab = Place >= LastPlace - 1 ? shown[^1] : shown.LastOrDefault(tab => PlaceOf(tab) <= Place + _storeScroll.Rect.Width / 4, shown[0]);
        _isFollowing = true;
        _windowTab.OnTagClick(tab, isAnim: true);
        _isFollowing = false;
    }
}
