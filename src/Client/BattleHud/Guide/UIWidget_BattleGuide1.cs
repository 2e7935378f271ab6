/*
 * Writes the description of a tutorial row into its text before the window opens; given anything
 * other than a Novice row, it opens with the words it had.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Says what the tutorial asks for next.</summary>
[UIWidget(WidgetEnum.BattleGuide1, Path)]
public sealed class UIWidget_BattleGuide1(string path) : WidgetWindow(path)
{
    public const string Path = "MobaBattle/Windows/UIWidget_BattleGuide1";

    [TransformPath("Panel/txt_info")] private readonly Text _infoText = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is Novice step) AnalysisInTranslate.SetText(_infoText, step.Description);
        base.Show(data, ok, cancel);
    }
}
