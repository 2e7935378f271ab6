/*
 * Celebrates a hero's new level with his figure, the level number and a row per attribute that
 * compares the old value with the new. Show expects the hero's number and the level reached,
 * computes both sets of values from ChooseHeroMgr, fills the rows through ShowRow and starts the
 * motion in Rejoice. The delays count from PopSeconds, so rows, jump and swelling follow the same
 * start. Init has to run first, because it records where the figure stands.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What a new level has brought to a hero. Wants his number and the level.</summary>
[UIWidget(WidgetEnum.HeroLevelUp, "WidgetWindows/UIWidget_HeroLevelUp")]
public sealed class UIWidget_HeroLevelUp(string path) : WidgetWindow(path)
{
    private const float SecondsBetweenRows = 0.08f, RowSeconds = 0.24f;
    private const float JumpSeconds = 0.18f, JumpHeight = 70, LargestLevel = 1.3f;

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("img_Bg")] private readonly Node _background = null!;
    [TransformPath("img_Bg/btn_Ok")] private readonly IButton _okButton = null!;
    [TransformPath("img_Bg/img_Hero")] private readonly Image _heroImage = null!;
    [TransformPath("img_Bg/level")] private readonly Node _level = null!;
    [TransformPath("img_Bg/level/txt_Level")] private readonly Text _levelText = null!;
    [TransformPath("img_Bg/ctrl_AttrItem")] private readonly Node _attributeItem = null!;

    /// <summary>
    /// The figure's resting place, read once in Init before a jump can move it. Every jump starts
    /// from here, so repeated showings don't drift.
    /// </summary>
    private Vector2 _stands;

    private static ChooseHeroMgr m_Mgr => Hub.ChooseHeroData;

    public override void Init()
    {
        _stands = _heroImage.Rect.AnchoredPosition;
        _closeButton.onClick.AddListener(Hide);
        _okButton.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Takes an array of exactly two numbers. Anything else leaves without showing the window.
        if (data is not (int[] and [var heroID, var level])) return;
        base.Show(data, ok, cancel);
        _heroImage.Sprite = m_Mgr.HeroFigure(heroID);
        _levelText.text = level.ToString();
        // The level is the one already reached: for 5, the rows compare the values of level 4 with
        // those of level 5.
        List<int> before = m_Mgr.GetCurHeroAttr(heroID, level - 1), after = m_Mgr.GetCurHeroAttr(heroID, level);
        for (int i = 0; i < after.Count; i++) ShowRow(i, before[i], after[i]);
        UIWindowEffect.ShowWindow_Scale(_background);
        Rejoice();
    }

    /// <summary>The hero jumps, and the level under him swells.</summary>
    private void Rejoice()
    {
        // A window shown again may interrupt a running jump. The old motions are stopped before
        // the reset, as they would otherwise go on moving what has just been put back.
        foreach (object moved in (object[])[_heroImage.Rect, _level]) Tweens.Kill(moved);
        (_heroImage.Rect.AnchoredPosition, _level.LocalScale) = (_stands, Vector3.One);
        // Two loops, one up and one back: 0.18 s each, so the figure is down again 0.36 s after
        // the delay.
        _heroImage.Rect.MoveAnchoredYTo(_stands.Y + JumpHeight, JumpSeconds).SetDelay(UIWindowEffect.PopSeconds).SetEase(Ease.OutQuad).SetLoops(2, LoopKind.ThereAndBack);
        _level.ScaleTo(LargestLevel, JumpSeconds).SetDelay(UIWindowEffect.PopSeconds).SetEase(Ease.OutQuad).SetLoops(2, LoopKind.ThereAndBack);
    }

    private void ShowRow(int attribute, int before, int after)
    {
        Node row = _attributeItem.Need($"AttUpItem{attribute}");
        row.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.attrName[attribute]);
        row.Need<Text>("txt_preAttr").text = HeroAttributes.Words(attribute, before);
        row.Need<Text>("txt_curAttr").text = HeroAttributes.Words(attribute, after);
        string gain = HeroAttributes.Gain(attribute, before, after);
        // An attribute that the level doesn't raise has an empty gain and loses its sign too.
        row.Need("img_Up").Active = gain != "";
        row.Need<Text>("txt_AddAttr").text = gain;
        CanvasGroup look = row.GetOrAdd<CanvasGroup>();
        Tweens.Kill(look);
        // Hidden at once, because the fade starts late and the row would be visible until then.
        look.Alpha = 0;
        // Rows follow one another by 0.08 s: the row with index 3 starts 0.24 s after the first,
        // just as the first has finished its fade.
        look.FadeTo(1, RowSeconds).SetDelay(UIWindowEffect.PopSeconds + attribute * SecondsBetweenRows);
    }
}
