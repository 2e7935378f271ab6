using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A hero's numbers and his story.</summary>
[UIWidget((int)WidgetEnum.HeroInfo, "WidgetWindows/UIWidget_HeroInfo")]
public sealed class UIWidget_HeroInfo(string path) : WidgetWindow(path)
{
    [TransformPath("btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("panel/btn_Back")] private readonly IButton btn_Back = null!;
    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("panel/ctrl_AttrGroup")] private readonly Node ctrl_AttrGroup = null!;
    [TransformPath("panel/ctrl_Des/sv_List/Viewport/Content")] private readonly Text txt_Content = null!;

    private Action? hideCallback;

    /// <param name="heroInfo">As <see cref="ChooseHeroMgr.GetCurHeroAttr"/> gives them.</param>
    public sealed record HeroInfo(List<int> heroInfo, string content);

    public override void Init()
    {
        btn_Close.onClick.AddListener(Hide);
        btn_Back.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not HeroInfo hero) return;
        hideCallback = cancel;
        txt_Content.text = hero.content;
        txt_Content.Rect.AnchoredPosition = txt_Content.Rect.AnchoredPosition with { Y = 0 };
        for (int i = 0; i < hero.heroInfo.Count; i++)
        {
            Node row = ctrl_AttrGroup.Find($"ctrl_Attr{i}")!;
            row.Find<Text>("txt_Name")!.text = AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.attrName[i]);
            row.Find<Text>("txt_value")!.text = HeroAttributes.Words(i, hero.heroInfo[i]);
        }
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(panel, PopSeconds);
        ok?.Invoke();
    }

    public override void Hide()
    {
        hideCallback?.Invoke();
        base.Hide();
    }
}
