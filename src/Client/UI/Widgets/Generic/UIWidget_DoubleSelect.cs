/*
 * Shows one question at a time with a sure and a cancel button, each with its own callback. Show
 * asks at once or, while open, puts the question in a queue. Either button goes through End, which
 * closes the widget, runs the callback and then takes the next question.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Asks a question with two answers. What is asked while it is open waits its turn.</summary>
[UIWidget((int)WidgetEnum.DoubleSelect, "WidgetWindows/UIWidget_DoubleSelect")]
public sealed class UIWidget_DoubleSelect(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Image panel = null!;
    [TransformPath("panel/txt_Title")] private readonly Text txt_Title = null!;
    [TransformPath("panel/txt_Content")] private readonly Text txt_Content = null!;
    [TransformPath("panel/btn_Sure")] private readonly IButton btn_Sure = null!;
    [TransformPath("panel/btn_Cancel")] private readonly IButton btn_Cancel = null!;
    [TransformPath("Ani")] private readonly VqMovementAnimator Ani = null!;

    private readonly Queue<WinData> dataList = new();
    /// <summary>
    /// Belong to the question on show; Ask replaces both together.
    /// </summary>
    private Action? action_CallBack, cancel_CallBack;

    private sealed record WinData(object? Content, Action? actionCallBack, Action? cancelCallBack);

    public override void Init()
    {
        btn_Sure.onClick.AddListener(SureData);
        btn_Cancel.onClick.AddListener(CancelData);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (IsOpen) dataList.Enqueue(new WinData(data, ok, cancel));
        else Ask(new WinData(data, ok, cancel));
    }

    public override void Hide()
    {
        // Hiding from outside drops the waiting questions, and none of their callbacks run.
        dataList.Clear();
        base.Hide();
    }

    public void SureData() => End(action_CallBack);

    public void CancelData() => End(cancel_CallBack);

    private void Ask(WinData question)
    {
        AnalysisInTranslate.SetText(txt_Title, 91900201);
        AnalysisInTranslate.SetText(btn_Sure.Node.Find<Text>("text"), 91900202);
        AnalysisInTranslate.SetText(btn_Cancel.Node.Find<Text>("text"), 91900203);
        txt_Content.text = TextOf(question.Content);
        (action_CallBack, cancel_CallBack) = (question.actionCallBack, question.cancelCallBack);
        base.Show(question.Content);
        UIWindowEffect.ShowWindow_Scale(panel.Node, PopSeconds);
        Ani.Play();
    }

    /// <summary>The answer may ask the next question itself; it goes before those that wait.</summary>
    private void End(Action? answer)
    {
        // The base version is called because this class's Hide would empty the queue. Closing
        // comes before the answer, so a Show inside the callback asks at once instead of queueing.
        base.Hide();
        answer?.Invoke();
        // If the callback opened a question, the queue waits until that one ends.
        if (!IsOpen && dataList.TryDequeue(out WinData? next)) Ask(next);
    }
}
