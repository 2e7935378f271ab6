using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows the steps of the tutorial over the battle's panels, and takes the click on its picture back to it.</summary>
public sealed class BattleGuide
{
    /// <summary>For what can be pressed whatever the tutorial shows.</summary>
    public const int OrderAbove = 580;

    private const int WordsOrder = 520, RingOrder = 540, PictureOrder = 560;

    private WidgetWindow[]? _overlays;
    private WidgetWindow? _shown;

    /// <param name="noviceId">A row of the tutorial; 0 hides what is shown.</param>
    public void Show(int noviceId)
    {
        Hide();
        if (SqliteHelper.DB.FindRow<Novice>(noviceId) is not { } step) return;
        _overlays ??= LoadOverlays();
        if (step.TextFrame < 1 || step.TextFrame > _overlays.Length) return;
        _shown = _overlays[step.TextFrame - 1];
        _shown.Show(step);
    }

    private WidgetWindow[] LoadOverlays()
    {
        UIWidget_BattleGuide3 picture = new(UIWidget_BattleGuide3.Path);
        picture.OnClickSignal.AddListener(Click);
        return
        [
            BattleWidgets.Load(new UIWidget_BattleGuide1(UIWidget_BattleGuide1.Path), WordsOrder),
            BattleWidgets.Load(new UIWidget_BattleGuide2(UIWidget_BattleGuide2.Path), RingOrder),
            BattleWidgets.Load(picture, PictureOrder),
        ];
    }

    /// <summary>The next step may take a moment to come.</summary>
    private void Click()
    {
        Hide();
        (MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.ENoviceGuide) as NoviceGuideGameCore)?.Click();
    }

    private void Hide()
    {
        _shown?.Hide();
        _shown = null;
    }
}
