/*
 * Raises dialogs and toasts from buttons and shows the answer to a dialog as text. Everything goes
 * through Raise, which fetches the shared widget window by its number and shows it with the
 * content and up to two callbacks.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Dialogs and toasts, as every feature raises them.</summary>
[GalleryPage(100, "Popups", "Samples/Gallery/Popups")]
public sealed class PopupsPage(Node transform) : GalleryPage(transform)
{
    private const int TextOfTheTables = 130100101;

    [TransformPath("one")] private readonly IButton one = null!;
    [TransformPath("two")] private readonly IButton two = null!;
    [TransformPath("queue")] private readonly IButton queue = null!;
    [TransformPath("toast")] private readonly IButton toast = null!;
    [TransformPath("toasts")] private readonly IButton toasts = null!;
    [TransformPath("answer")] private readonly Text answer = null!;

    public override void Init()
    {
        base.Init();
        one.onClick.AddListener(() => Raise(WidgetEnum.SingleSelect, TextOfTheTables, () => answer.text = "OK"));
        two.onClick.AddListener(() => Ask("退出当前队伍？"));
        queue.onClick.AddListener(() =>
        {
            // Both questions are raised at once, before the first can be answered. Each answer
            // names its question, so the text tells which one it belongs to.
            Ask("第一个问题？");
            Ask("第二个问题？");
        });
        toast.onClick.AddListener(() => Raise(WidgetEnum.Tips, "已复制"));
        toasts.onClick.AddListener(() =>
        {
            // Counts up while the toasts are scheduled, not when they appear: they follow after 0,
            // 0.6 and 1.2.
            int delay = 0;
            foreach (string line in (string[])["已领取每日任务奖励", "好友 南风 上线了", "网络恢复"])
                Tweens.After(0.6f * delay++, () => Raise(WidgetEnum.Tips, line), Transform);
        });
    }

    private void Ask(string question) =>
        Raise(WidgetEnum.DoubleSelect, question, () => answer.text = $"{question} 是", () => answer.text = $"{question} 否");

    /// <summary>
    /// Content may be a number or a string. If there is no such window, nothing is shown and
    /// neither callback runs.
    /// </summary>
    private static void Raise(WidgetEnum widget, object content, Action? ok = null, Action? cancel = null) =>
        UIWidgetManager.Inst.GetWidgetWindow((int)widget)?.Show(content, ok, cancel);
}
