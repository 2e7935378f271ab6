using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Shows what the player got, one press after another: the chest, a skill, each item on a page for its kind, and at the
/// end all items together.
/// </summary>
[UIWidget((int)WidgetEnum.ObtainItem, "WidgetWindows/UIWidget_ObtainItem/UIWidget_ObtainItem")]
public sealed class UIWidget_ObtainItem(string path) : WidgetWindow(path)
{
    private const int Continue = 92400102, MoreToCome = 92400103;

    [TransformPath("rimg_Bg")] private readonly IButton btn_Bg = null!;
    [TransformPath("SubWindow_ObtainBox")] private readonly Node boxRoot = null!;
    [TransformPath("SubWindow_ObtainCommon")] private readonly Node commonRoot = null!;
    [TransformPath("SubWindow_ObtainSkin")] private readonly Node skinRoot = null!;
    [TransformPath("SubWindow_ObtainFragment")] private readonly Node fragmentRoot = null!;
    [TransformPath("SubWindow_ObtainSkill")] private readonly Node skillRoot = null!;
    [TransformPath("SubWindow_ShowTotal")] private readonly Node totalRoot = null!;
    [TransformPath("txt_Num")] private readonly Text txt_Num = null!;
    [TransformPath("txt_Tip")] private readonly Text txt_Tip = null!;
    [TransformPath("img_Effect")] private readonly Node img_Effect = null!;
    [TransformPath("img_SkinEffect")] private readonly Node img_SkinEffect = null!;

    private ObtainPage box = null!, common = null!, skin = null!, fragment = null!, skill = null!, total = null!;
    private int curIndex;

    public ObtainInfo? cache { get; private set; }

    /// <summary>The item that its page shows now.</summary>
    public ItemInfo? itemInfo { get; private set; }

    private static CommonObtainItemMgr m_Mgr => GameDataManager.Inst.UserData!.obtainMgr;

    private ObtainPage[] Pages => [box, common, skin, fragment, skill, total];

    public override void Init()
    {
        base.Init();
        box = new SubWindow_ObtainBox(boxRoot, this);
        common = new SubWindow_ObtainCommon(commonRoot, this);
        skin = new SubWindow_ObtainSkin(skinRoot, this);
        fragment = new SubWindow_ObtainFragment(fragmentRoot, this);
        skill = new SubWindow_ObtainSkill(skillRoot, this);
        total = new SubWindow_ShowTotal(totalRoot, this);
        foreach (ObtainPage page in Pages) page.Init();
        btn_Bg.onClick.AddListener(() =>
        {
            // What is in a bought chest is still on its way.
            if (m_Mgr.giftCount <= 0) ShowNextItem();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        cache = data as ObtainInfo;
        curIndex = 0;
        AnalysisInTranslate.SetText(txt_Tip, Continue);
        ShowNextItem();
        base.Show(data, ok);
    }

    public override void Hide()
    {
        cache?.closeCallback?.Invoke();
        cache = null;
        foreach (ObtainPage page in Pages) page.Close();
        base.Hide();
    }

    private void ShowNextItem()
    {
        if (cache is null) return;
        int count = cache.idList.Count;
        txt_Num.text = "";
        if (cache.boxInfo is not null)
        {
            Open(box);
            cache.boxInfo = null;
        }
        else if (cache.skillID != -1)
        {
            Open(skill);
            cache.skillID = -1;
        }
        else if (curIndex < count && !cache.isSkip) ShowItem(cache, curIndex++);
        else if (curIndex <= count && count > 1)
        {
            curIndex = count + 1;
            Open(total);
        }
        else m_Mgr.ShowNextItem();
    }

    private void ShowItem(ObtainInfo obtained, int index)
    {
        itemInfo = new ItemInfo { itemId = obtained.idList[index], num = obtained.numList[index] };
        Open(PageOf(itemInfo.GetItemType()));
        int left = obtained.idList.Count - index - 1;
        if (obtained.idList.Count > 1) txt_Num.text = $"{AnalysisInTranslate.GetTableInTranslate(MoreToCome)}<color=#6dff6d>{left}</color>";
    }

    private ObtainPage PageOf(ItemType type) => type switch
    {
        ItemType.Skin or ItemType.Hero or ItemType.RoleExperienceCard or ItemType.SkinExperienceCard or ItemType.TowerSkin or ItemType.Pet => skin,
        ItemType.Fragment => fragment,
        _ => common,
    };

    private void Open(ObtainPage shown)
    {
        foreach (ObtainPage page in Pages)
            if (page != shown) page.Close();
        shown.Open(null);
        img_SkinEffect.Active = shown == skin;
        img_Effect.Active = shown != skin;
    }
}
