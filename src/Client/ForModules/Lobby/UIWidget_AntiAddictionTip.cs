using Valley.Engine;

namespace Valley.Client;

/// <summary>Explains why guests play for a limited time.</summary>
[UIWidget(WidgetEnum.AntiAddictionTip, "WidgetWindows/UIWidget_AntiAddiction/UIWidget_AntiAddictionTip")]
public sealed class UIWidget_AntiAddictionTip(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main")] private readonly Node _ctrl_Main = null!;
    [TransformPath("ctrl_Main/img_Bg/btn_Close")] private readonly IButton _btn_Close = null!;
    [TransformPath("ctrl_Main/btn_Commit")] private readonly IButton _btn_Commit = null!;

    public override void Init()
    {
        _btn_Close.onClick.AddListener(Hide);
        _btn_Commit.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_ctrl_Main, PopSeconds);
    }
}
