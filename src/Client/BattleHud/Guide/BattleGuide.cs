using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows the steps of the tutorial over the battle's panels, and takes the click on its picture back to it.</summary>
public sealed class BattleGuide
{
    private const int WordsOrder = 520, RingOrder = 540, PictureOrder = 560;

    private readonly WidgetWindow[] _overlays;
    private WidgetWindow? _shown;

    private BattleGuide()
    {
        UIWidget_BattleGuide3 picture = new(UIWidget_BattleGuide3.Path);
        picture.OnClickSignal.AddListener(Click);
        _overlays =
        [
            BattleWidgets.Load(new UIWidget_BattleGuide1(UIWidget_BattleGuide1.Path), WordsOrder),
            BattleWidgets.Load(new UIWidget_BattleGuide2(UIWidget_BattleGuide2.Path), RingOrder),
            BattleWidgets.Load(picture, PictureOrder),
        ];
    }

    private static BattleGuide? _current;

    /// <param name="noviceId">A row of the tutorial; 0 hides what is shown.</param>
    public static void Show(int noviceId)
    {
        if (_current is { _overlays: [{ Transform.IsDestroyed: true }, ..] }) _current = null;
        if (noviceId == 0) _current?.Hide();
        else if (SqliteHelper.DB.FindRow<Novice>(noviceId) is { } step) (_current ??= new BattleGuide()).Show(step);
    }

    /// <summary>The next step may take a moment to come.</summary>
    private void Click()
    {
        Hide();
        (MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.ENoviceGuide) as NoviceGuideGameCore)?.Click();
    }

    private void Show(Novice step)
    {
        Hide();
        if (step.TextFrame < 1 || step.TextFrame > _overlays.Length) return;
        _shown = _overlays[step.TextFrame - 1];
        _shown.Show(step);
    }

    private void Hide()
    {
        _shown?.Hide();
        _shown = null;
    }
}
