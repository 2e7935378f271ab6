/*
 * Shows the picture at the head of PushDataMgr's queue, which stays queued while it is on show.
 * GoOn, reached by the close button or by a press that opened an activity, removes it and hides
 * the widget. It then asks the manager for the next one.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One picture of <see cref="PushDataMgr"/>; closed, it makes room for the next.</summary>
[UIWidget(WidgetEnum.Push, "WidgetWindows/UIWidget_Push/UIWidget_Push")]
public sealed class UIWidget_Push(string path) : WidgetWindow(path)
{
    private const int OpensActivity = 1;

    [TransformPath("pushImg")] private readonly Image _pushImage = null!;
    [TransformPath("pushImg")] private readonly IButton _pushButton = null!;
    [TransformPath("pushImg/Close_but")] private readonly IButton _close = null!;

    private static PushDataMgr pushDataMgr => Hub.PushDataMgr;

    public override void Init()
    {
        _close.onClick.AddListener(GoOn);
        _pushButton.onClick.AddListener(Jump);
    }

    /// <summary>
    /// Reads the queue, not data. A push that arrives meanwhile joins the end, so this sets the
    /// same picture again, without the effect.
    /// </summary>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (!pushDataMgr.pushInfos.TryPeek(out PushInfo? push)) return;
        _pushImage.Sprite = AnalysisInTranslate.GetResourceObj(push.url) as Sprite;
        if (!IsOpen) UIWindowEffect.ShowWindow_Scale(_pushImage.Node);
        base.Show(data, ok, cancel);
    }

    private void GoOn()
    {
        // Removed before ShowInfo, or the same picture would come back.
        pushDataMgr.pushInfos.TryDequeue(out _);
        Hide();
        pushDataMgr.ShowInfo();
    }

    private void Jump()
    {
        if (!pushDataMgr.pushInfos.TryPeek(out PushInfo? push) || push.type != OpensActivity || !int.TryParse(push.id, out int activity)) return;
        if (Hub.activityMgr.OpenUIByActivityID(activity)) GoOn();
    }
}
