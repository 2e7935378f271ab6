/*
 * Shows the selected hero's figure, story and attributes, with a bar and the gain of the next
 * level for each attribute. The caller supplies the current values and the text in a HeroInfo,
 * while Show takes the figure, strengths and next values from ChooseHeroMgr for its selectID. The
 * two have to concern the same hero, or the gains compare different heroes. Both buttons end in
 * Hide.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A hero's numbers and his story.</summary>
[UIWidget(WidgetEnum.HeroInfo, "WidgetWindows/UIWidget_HeroInfo")]
public sealed class UIWidget_HeroInfo(string path) : WidgetWindow(path)
{
    /// <summary>
    /// The strength that fills a bar: 500 gives 500 / 1000 = 0.5, half of it.
    /// </summary>
    private const float GreatestStrength = 1000;

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("panel/btn_Back")] private readonly IButton _backButton = null!;
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/figure")] private readonly Image _figure = null!;
    [TransformPath("panel/ctrl_AttrGroup")] private readonly Node _attributeGroup = null!;
    [TransformPath("panel/ctrl_Des/sv_List/Viewport/Content")] private readonly Text _contentText = null!;

    private Action? _hideCallback;

    /// <param name="heroInfo">As <see cref="ChooseHeroMgr.GetCurHeroAttr"/> gives them.</param>
    public sealed record HeroInfo(List<int> heroInfo, string content);

    public override void Init()
    {
        _closeButton.onClick.AddListener(Hide);
        _backButton.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Other data, null included, leaves before the callback or anything on screen changes.
        if (data is not HeroInfo hero) return;
        _hideCallback = cancel;
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        _figure.Sprite = heroes.HeroFigure(heroes.selectID);
        _contentText.text = hero.content;
        // Puts the story back to its top, since the text may still be scrolled from the last
        // showing.
        _contentText.Rect.AnchoredPosition = _contentText.Rect.AnchoredPosition with { Y = 0 };
        // Without radar numbers the list is empty, and ElementAtOrDefault below then gives 0, an
        // empty bar.
        List<int> strengths = heroes.GetRadarInfo(heroes.selectID) ?? [];
        List<int> next = heroes.GetCurHeroAttr(heroes.selectID, heroes.GetHeroInfoByID(heroes.selectID).level + 1);
        // Also guards next[i]: the values of the next level are read just when this is true,
        // otherwise the gain stays blank.
        bool canRise = heroes.GetMaxFragment(heroes.selectID) > 0;
        for (int i = 0; i < hero.heroInfo.Count; i++)
        {
            Node row = _attributeGroup.Need($"ctrl_Attr{i}");
            row.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.attrName[i]);
            row.Need<Text>("txt_value").text = HeroAttributes.Words(i, hero.heroInfo[i]);
            row.Need<Slider>("bar").Value = strengths.ElementAtOrDefault(i) / GreatestStrength;
            row.Need<Text>("txt_Gain").text = canRise ? HeroAttributes.Gain(i, hero.heroInfo[i], next[i]) : "";
        }
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_panel);
        // Runs at the end of showing, not on a confirmation. The cancel callback is the one that
        // Hide calls.
        ok?.Invoke();
    }

    public override void Hide()
    {
        _hideCallback?.Invoke();
        base.Hide();
    }
}
