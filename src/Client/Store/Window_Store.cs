using System.Numerics;
using Valley.Engine;
using static Valley.Client.StoreMgr;

namespace Valley.Client;

/// <summary>The store: one strip with a section for each page. Tabs move it, and follow when a hand does.</summary>
[UIAttribute((int)Windows.Store, "Windows/Store/Window_Store")]
public sealed class Window_Store(string path) : AWindow(path)
{
    private const float SecondsToMove = 0.35f;

    /// <summary>How much of the view goes by at one press.</summary>
    private const float ShareOfStep = 0.8f;

    /// <summary>The tabs in their order.</summary>
    private static readonly (StoreType Page, int Name, string Icon)[] showTypeList =
    [
        (StoreType.DaliySale, 90600116, "Sign/calendar"), (StoreType.DaliyChoiceness, 90600117, "Sign/star"), (StoreType.Skin, 90600118, "Sign/person"),
        (StoreType.Hero, 90600119, "Sign/swords"), (StoreType.Treasure, 90600120, "Img/Dynamic_ItemIcon/item_chest_traveller"),
        (StoreType.DiamondGift, 90600123, GetCurrencyIconPath(PriceType.Diamond)), (StoreType.CoinGift, 90600124, GetCurrencyIconPath(PriceType.Coin)),
    ];

    [TransformPath("sv_Store")] private readonly ScrollView sv_Store = null!;
    [TransformPath("sv_Store/Viewport/Content")] private readonly Rect Content = null!;
    [TransformPath("btn_Next")] private readonly IButton btn_Next = null!;
    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;
    [TransformPath("btn_Tab0")] private readonly Node template = null!;

    private StoreItemList[] sections = [];
    private WindowTab windowTab = null!;

    /// <summary>Where a tab has brought the strip: there it doesn't choose another one by itself.</summary>
    private float restsAt;

    private bool isFollowing;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private float Place => -Content.AnchoredPosition.X;

    private float LastPlace => Math.Max(0, Content.Width - sv_Store.Rect.Width);

    public override void Init()
    {
        base.Init();
        sections = [.. showTypeList.Select(tab => new StoreItemList(Content.Node, tab.Page))];
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true, template)
        {
            Names = [.. showTypeList.Select(tab => tab.Name)],
            OnInitTabEvent = (tab, cell) => cell.Find<Image>("img_Icon")!.Sprite = BResources.Load<Sprite>(showTypeList[tab].Icon),
            IsTabShowFun = IsShown,
            OnClickTabEvent = MoveTo,
        };
        windowTab.UpdateTab(showTypeList.Length);
        windowTab.ShowBadge(Array.FindIndex(showTypeList, tab => tab.Page == StoreType.Treasure), RedPointMgr.GetWindowRedPointTrie(Windows.Store));
        sv_Store.ValueChanged.AddListener(_ => FollowStrip());
        btn_Next.onClick.AddListener(() => MoveStrip(Math.Min(Place + sv_Store.Rect.Width * ShareOfStep, LastPlace)));
        Hub.StoreMgrData.Data.AddListener("OnShopRefresh", _ => UpdateIfOpen(), false);
        Hub.ChooseHeroData.Data.AddListener("OnGetHeroFragment", _ => UpdateIfOpen(), false);
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.ShowAtRight();
        base.Open(data);
        UpdateUI();
        windowTab.OnTagClick(TabOf(Hub.StoreMgrData.AutoSelectOpenType(Hub.StoreMgrData.m_OpenType)), isAnim: false);
        Hub.StoreMgrData.m_OpenType = StoreType.None;
        Hub.StoreMgrData.ReqGetShopActivityGoods(UpdateIfOpen);
        Tweens.Kill(Content);
        Content.AnchoredPosition = new Vector2(-restsAt, 0);
    }

    public override void Close()
    {
        foreach (StoreItemList section in sections) section.StopCounting();
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Close();
    }

    public void MoveToIndex(StoreType type) => windowTab.OnTagClick(TabOf(type), isAnim: false);

    private void UpdateIfOpen()
    {
        if (!IsClose) UpdateUI();
    }

    private void UpdateUI()
    {
        foreach (StoreItemList section in sections) section.SetItemList();
        windowTab.UpdateTab(showTypeList.Length);
        LayoutQueue.RunNow(Content.Node);
    }

    private bool IsShown(int tab) => sections[tab].storeGO.Active;

    /// <summary>The first tab with goods for a page that has none.</summary>
    private int TabOf(StoreType type)
    {
        int tab = Array.FindIndex(showTypeList, shown => shown.Page == type);
        return tab >= 0 && IsShown(tab) ? tab : Enumerable.Range(0, sections.Length).FirstOrDefault(IsShown);
    }

    /// <summary>Where the strip has to be to begin with this section, as far as it reaches.</summary>
    private float PlaceOf(int tab)
    {
        Rect section = sections[tab].storeGO.Rect!;
        float left = Content.Node.ToLocal(section.Node.ToWorld(new Vector3(section.LocalArea.Min, 0))).X - Content.LocalArea.X;
        return Math.Clamp(left - Content.Get<RowLayout>()!.Padding.Left, 0, LastPlace);
    }

    private void MoveTo(int tab)
    {
        if (isFollowing) return;
        restsAt = PlaceOf(tab);
        MoveStrip(restsAt);
    }

    private void MoveStrip(float place)
    {
        sv_Store.StopMovement();
        Tweens.Kill(Content);
        Content.MoveAnchoredTo(new Vector2(-place, 0), SecondsToMove).SetEase(Ease.OutCubic).InRealTime().OnComplete(ChooseTabInView);
    }

    private void FollowStrip()
    {
        btn_Next.Node.Active = Place < LastPlace - 1;
        if (!Tweens.IsTweening(Content)) ChooseTabInView();
    }

    private void ChooseTabInView()
    {
        if (MathF.Abs(Place - restsAt) < 1) return;
        restsAt = -1;
        int[] shown = [.. Enumerable.Range(0, sections.Length).Where(IsShown)];
        if (shown.Length == 0) return;
        int tab = Place >= LastPlace - 1 ? shown[^1] : shown.LastOrDefault(tab => PlaceOf(tab) <= Place + sv_Store.Rect.Width / 4, shown[0]);
        isFollowing = true;
        windowTab.OnTagClick(tab, isAnim: true);
        isFollowing = false;
    }
}
