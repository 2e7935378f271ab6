/*
 * Leads the player through one ObtainInfo, a page per press. Show stores it in cache and opens the
 * first page; GoOn asks ShowNextItem for each further one, in the order chest, skill, single
 * items, total. What has been shown is marked in the cache itself and in _curIndex. When nothing
 * is left, the manager decides what follows. The pages read cache, itemInfo and Stand from here,
 * so these must be set before a page opens.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Shows what the player got, one press after another: the chest, a skill, each item on a page for its kind, and at the
/// end all items together.
/// </summary>
[UIWidget(WidgetEnum.ObtainItem, "WidgetWindows/UIWidget_ObtainItem/UIWidget_ObtainItem")]
public sealed class UIWidget_ObtainItem(string path) : WidgetWindow(path)
{
    private const int Continue = 92400102, MoreToCome = 92400103;
    private const float LightShare = 0.45f;

    [TransformPath("rimg_Bg")] private readonly IButton _backgroundButton = null!;
    [TransformPath("SubWindow_ObtainBox")] private readonly Node _boxRoot = null!;
    [TransformPath("SubWindow_ObtainCommon")] private readonly Node _commonRoot = null!;
    [TransformPath("SubWindow_ObtainSkin")] private readonly Node _skinRoot = null!;
    [TransformPath("SubWindow_ObtainFragment")] private readonly Node _fragmentRoot = null!;
    [TransformPath("SubWindow_ObtainSkill")] private readonly Node _skillRoot = null!;
    [TransformPath("SubWindow_ShowTotal")] private readonly Node _totalRoot = null!;
    [TransformPath("txt_Num")] private readonly Text _numText = null!;
    [TransformPath("txt_Tip")] private readonly Text _tipText = null!;
    [TransformPath("stand")] private readonly Node _standRoot = null!;
    [TransformPath("Backdrop/light")] private readonly Image _light = null!;
    [TransformPath("stage")] private readonly Node _stage = null!;
    [TransformPath("img_Effect")] private readonly Node _effect = null!;
    [TransformPath("img_SkinEffect")] private readonly Node _skinEffect = null!;

    private ObtainPage _box = null!, _common = null!, _skin = null!, _fragment = null!, _skill = null!, _total = null!;
    /// <summary>
    /// Index of the next single item; count + 1 once the total has been shown.
    /// </summary>
    private int _curIndex;

    public ObtainInfo? cache { get; private set; }

    /// <summary>The item that its page shows now.</summary>
    public ItemInfo? itemInfo { get; private set; }

    public PrizeStand Stand { get; private set; } = null!;

    private static CommonObtainItemMgr m_Mgr => Hub.obtainMgr;

    /// <summary>
    /// Read this only after Init has made the pages, since the array is built from the fields at
    /// each call.
    /// </summary>
    private ObtainPage[] Pages => [_box, _common, _skin, _fragment, _skill, _total];

    public override void Init()
    {
        base.Init();
        Stand = new PrizeStand(_standRoot);
        _box = new SubWindow_ObtainBox(_boxRoot, this);
        _common = new SubWindow_ObtainCommon(_commonRoot, this);
        _skin = new SubWindow_ObtainSkin(_skinRoot, this);
        _fragment = new SubWindow_ObtainFragment(_fragmentRoot, this);
        _skill = new SubWindow_ObtainSkill(_skillRoot, this);
        _total = new SubWindow_ShowTotal(_totalRoot, this);
        foreach (ObtainPage page in Pages) page.Init();
        _backgroundButton.onClick.AddListener(GoOn);
    }

    /// <summary>
    /// Reached from a press on the background and from a short press on an item in the total.
    /// </summary>
    public void GoOn()
    {
        // What is in a bought chest is still on its way.
        if (m_Mgr.giftCount <= 0) ShowNextItem();
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // The contents of a bought chest come after it, on their own.
        if (cache is not { idList.Count: 0, skillID: -1 }) Stand.Clear();
        // Data of another type becomes null, and ShowNextItem then returns without opening a page.
        cache = data as ObtainInfo;
        _curIndex = 0;
        AnalysisInTranslate.SetText(_tipText, Continue);
        ShowNextItem();
        base.Show(data, ok);
    }

    public override void Hide()
    {
        // Called while cache is still set; clearing it afterwards keeps another Hide from calling
        // the same callback again.
        cache?.closeCallback?.Invoke();
        cache = null;
        foreach (ObtainPage page in Pages) page.Close();
        base.Hide();
    }

    /// <summary>
    /// With a chest, no skill and two items, the calls show the chest, item 0, item 1 and the
    /// total, and the fifth goes to the manager. A single item has no total. With isSkip the single
    /// items are passed over: several go straight to the total, one alone straight to the manager.
    /// </summary>
    private void ShowNextItem()
    {
        if (cache is null) return;
        int count = cache.idList.Count;
        _numText.text = "";
        if (cache.boxInfo is not null)
        {
            ShineAs(cache.boxInfo.quality);
            Open(_box);
            // Marks the chest as shown. It must follow Open, because the page reads boxInfo while
            // opening.
            cache.boxInfo = null;
        }
        else if (cache.skillID != -1)
        {
            Open(_skill);
            // -1 stands for no skill. As with the chest, the page has to read the id before it is
            // cleared.
            cache.skillID = -1;
        }
        else if (_curIndex < count && !cache.isSkip) ShowItem(cache, _curIndex++);
        else if (_curIndex <= count && count > 1)
        {
            // Makes the test above fail next time, even if isSkip left the index at 0.
            _curIndex = count + 1;
            Open(_total);
        }
        else m_Mgr.ShowNextItem();
    }

    private void ShowItem(ObtainInfo obtained, int index)
    {
        // Set before Open, because the pages take their item from here.
        itemInfo = new ItemInfo { itemId = obtained.idList[index], num = obtained.numList[index] };
        ShineAs(itemInfo.GetItemQuality());
        Open(PageOf(itemInfo.GetItemType()));
        // The first of three items leaves 2, the last leaves 0. One item alone shows no count.
        int left = obtained.idList.Count - index - 1;
        if (obtained.idList.Count > 1) _numText.text = $"{AnalysisInTranslate.GetTableInTranslate(MoreToCome)}<color=#6dff6d>{left}</color>";
    }

    private ObtainPage PageOf(ItemType type) => type switch
    {
        ItemType.Skin or ItemType.Hero or ItemType.RoleExperienceCard or ItemType.SkinExperienceCard or ItemType.TowerSkin or ItemType.Pet => _skin,
        ItemType.Fragment => _fragment,
        _ => _common,
    };

    /// <summary>The stage is lit in the colour of what stands on it.</summary>
    private void ShineAs(int quality) => _light.Color = QualityTableTool.GetColor(quality).WithAlpha(LightShare);

    /// <summary>
    /// The other pages close and the stand is left before the new page opens, since that page may
    /// put its own prize on the stand. The page to show is not closed, so two items of one kind
    /// reuse it.
    /// </summary>
    private void Open(ObtainPage shown)
    {
        foreach (ObtainPage page in Pages)
            if (page != shown) page.Close();
        Stand.Leave();
        shown.Open(null);
        _stage.Active = _skinEffect.Active = shown == _skin;
        _effect.Active = shown != _skin && shown != _box;
        // The total has no single prize on the stand, so its effect sits at zero.
        _effect.Rect!.AnchoredPosition = shown == _total ? Vector2.Zero : Stand.Prize;
    }
}
