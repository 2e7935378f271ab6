/*
 * Shows one question at a time and keeps further ones in a queue. Show either asks at once or
 * enqueues; both buttons lead to End, which closes the window, runs the chosen callback and then
 * asks the next in line. The two callback fields belong to the question on screen.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Asks a question with two answers. What is asked while it is open waits its turn.</summary>
[UIWidget(WidgetEnum.DoubleSelect, "WidgetWindows/UIWidget_DoubleSelect")]
public sealed class UIWidget_DoubleSelect(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Image _panel = null!;
    [TransformPath("panel/txt_Title")] private readonly Text _titleText = null!;
    [TransformPath("panel/txt_Content")] private readonly Text _contentText = null!;
    [TransformPath("panel/btn_Sure")] private readonly IButton _sureButton = null!;
    [TransformPath("panel/btn_Cancel")] private readonly IButton _cancelButton = null!;
    [TransformPath("panel/btn_Cancel/WindowKey")] private readonly Node _escape = null!;
    [TransformPath("Ani")] private readonly VqMovementAnimator _animator = null!;

    private readonly Queue<WinData> _dataList = new();
    private Action? _confirmed, _cancelled;

    private sealed record WinData(object? Content, Action? actionCallBack, Action? cancelCallBack);

    public override void Init()
    {
        _sureButton.onClick.AddListener(SureData);
        _cancelButton.onClick.AddListener(CancelData);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (IsOpen) _dataList.Enqueue(new WinData(data, ok, cancel));
        else Ask(new WinData(data, ok, cancel));
    }

    public override void Hide()
    {
        // Hiding from outside drops the waiting questions too; none of their callbacks is called.
        _dataList.Clear();
        base.Hide();
    }

    public void SureData() => End(_confirmed);

    public void CancelData() => End(_cancelled);

    private void Ask(WinData question)
    {
        AnalysisInTranslate.SetText(_titleText, 91900201);
        AnalysisInTranslate.SetText(_sureButton.Node.Find<Text>("text"), 91900202);
        AnalysisInTranslate.SetText(_cancelButton.Node.Find<Text>("text"), 91900203);
        // An UnaskedQuestion brings its own text and hides the node below the cancel button.
        UnaskedQuestion? unasked = question.Content as UnaskedQuestion;
        _contentText.text = TextOf(unasked?.Text ?? question.Content);
        _escape.Active = unasked is null;
        (_confirmed, _cancelled) = (question.actionCallBack, question.cancelCallBack);
        // The base method, since this class's own Show would find the window closed and call Ask
        // again without end.
        base.Show(question.Content);
        UIWindowEffect.ShowWindow_Scale(_panel.Node);
        _animator.Play();
    }

    /// <summary>The answer may ask the next question itself; it goes before those that wait.</summary>
    private void End(Action? answer)
    {
        // Not Hide, which would empty the queue. Closing comes before the callback, so that a Show
        // within it asks at once.
        base.Hide();
        answer?.Invoke();
        // If A's answer asks C while B waits, the window is open again here and B stays queued
        // until C is answered.
        if (!IsOpen && _dataList.TryDequeue(out WinData? next)) Ask(next);
    }
}
