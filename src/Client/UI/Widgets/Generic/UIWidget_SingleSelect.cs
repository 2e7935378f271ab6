/*
 * Shows a message with one button and holds the caller's callbacks while the window is open. Init
 * wires the button once; Show fills in the texts and callbacks, opens the window through the base
 * class and then scales the panel in. A press runs SureData, which hands the stored callback to
 * End.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Says one thing and has one button. What is raised while it is open takes its place.</summary>
[UIWidget((int)WidgetEnum.SingleSelect, "WidgetWindows/UIWidget_SingleSelect/UIWidget_SingleSelect")]
public sealed class UIWidget_SingleSelect(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Image panel = null!;
    [TransformPath("panel/img_title/toptex")] private readonly Text toptex = null!;
    [TransformPath("panel/txt_Content")] private readonly Text txt_Content = null!;
    [TransformPath("panel/btn_Close")] private readonly IButton btn_Sure = null!;
    [TransformPath("panel/btn_Close/text")] private readonly Text btn_tex = null!;

    private Action? action_CallBack, cancel_CallBack;

    public override void Init() => btn_Sure.onClick.AddListener(SureData);

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        AnalysisInTranslate.SetText(toptex, 91900101);
        AnalysisInTranslate.SetText(btn_tex, 91900102);
        txt_Content.text = TextOf(data);
        (action_CallBack, cancel_CallBack) = (ok, cancel);
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(panel.Node, PopSeconds);
    }

    public override void Hide()
    {
        // The window must not keep a caller's callbacks once it is closed. End already has its
        // callback as an argument, so clearing the fields here doesn't lose the answer it is about
        // to call.
        action_CallBack = cancel_CallBack = null;
        base.Hide();
    }

    public void SureData() => End(action_CallBack);

    public void CancelData() => End(cancel_CallBack);

    /// <summary>The answer comes last: it may raise this dialog again.</summary>
    private void End(Action? answer)
    {
        Hide();
        answer?.Invoke();
    }
}
