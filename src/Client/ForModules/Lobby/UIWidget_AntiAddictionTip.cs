/*
 * Shows a tip window whose close and commit buttons both do nothing but hide it. The ok and cancel
 * actions go on to the base Show; the listeners set here don't call them.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Explains why guests play for a limited time.</summary>
[UIWidget(WidgetEnum.AntiAddictionTip, "WidgetWindows/UIWidget_AntiAddiction/UIWidget_AntiAddictionTip")]
public sealed class UIWidget_AntiAddictionTip(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main")] private readonly Node _main = null!;
    [TransformPath("ctrl_Main/img_Bg/btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("ctrl_Main/btn_Commit")] private readonly IButton _commitButton = null!;

    public override void Init()
    {
        _closeButton.onClick.AddListener(Hide);
        _commitButton.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        // The scaling plays on the main node, not on the whole window.
        UIWindowEffect.ShowWindow_Scale(_main);
    }
}
