/*
 * Raises dialogs and toasts from buttons and writes the answers to the dialogs into a label.
 * Everything goes through Raise, which fetches the widget window by its kind and hands it the
 * content and the callbacks. Ask wraps it for questions with two answers.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Dialogs and toasts, as every feature raises them.</summary>
[GalleryPage(100, "Popups", "Samples/Gallery/Popups")]
public sealed class PopupsPage(Node transform) : GalleryPage(transform)
{
    private const int TextOfTheTables = 130100101;

    [TransformPath("one")] private readonly IButton _one = null!;
    [TransformPath("two")] private readonly IButton _two = null!;
    [TransformPath("queue")] private readonly IButton _queue = null!;
    [TransformPath("toast")] private readonly IButton _toast = null!;
    [TransformPath("toasts")] private readonly IButton _toasts = null!;
    [TransformPath("answer")] private readonly Text _answer = null!;

    public override void Init()
    {
        base.Init();
        _one.onClick.AddListener(() => Raise(WidgetEnum.SingleSelect, TextOfTheTables, () => _answer.text = "OK"));
        _two.onClick.AddListener(() => Ask("退出当前队伍？"));
        _queue.onClick.AddListener(() =>
        {
            // Both questions are raised at once, without waiting for the first answer; the label
            // keeps whichever answer comes last.
            Ask("第一个问题？");
            Ask("第二个问题？");
        });
        _toast.onClick.AddListener(() => Raise(WidgetEnum.Tips, "已复制"));
        _toasts.onClick.AddListener(() =>
        {
            int delay = 0;
            foreach (string line in (string[])["已领取每日任务奖励", "好友 南风 上线了", "网络恢复"])
                Tweens.After(0.6f * delay++, () => Raise(WidgetEnum.Tips, line), Transform);
        });
    }

    private void Ask(string question) =>
        Raise(WidgetEnum.DoubleSelect, question, () => _answer.text = $"{question} 是", () => _answer.text = $"{question} 否");

    /// <summary>
    /// The content is an object because callers pass either a number or a text. If there is no
    /// window for the widget, nothing is shown and neither callback is handed on.
    /// </summary>
    private static void Raise(WidgetEnum widget, object content, Action? ok = null, Action? cancel = null) =>
        UIWidgetManager.Inst.GetWidgetWindow(widget)?.Show(content, ok, cancel);
}
