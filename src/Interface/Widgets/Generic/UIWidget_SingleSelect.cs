/*
 * Shows a message window with one button and keeps later messages in order. Show either fills the
 * window through Say or queues the message. The button runs End, which closes the window, calls
 * the stored answer and then says the next queued message.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// Says one thing and has one button. What is raised while it is open takes its place, unless the button leads somewhere:
/// then the new message waits its turn.
/// </summary>
[UIWidget(WidgetEnum.SingleSelect, "WidgetWindows/UIWidget_SingleSelect/UIWidget_SingleSelect")]
public sealed class UIWidget_SingleSelect(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Image _panel = null!;
    [TransformPath("panel/sprout")] private readonly Node _sorry = null!;
    [TransformPath("panel/glad")] private readonly Node _glad = null!;
    [TransformPath("panel/img_title/toptex")] private readonly Text _titleText = null!;
    [TransformPath("panel/txt_Content")] private readonly Text _contentText = null!;
    [TransformPath("panel/btn_Close")] private readonly IButton _sureButton = null!;
    [TransformPath("panel/btn_Close/text")] private readonly Text _buttonText = null!;

    private readonly Queue<(object? Data, Action? Ok, Action? Cancel)> _waiting = new();
    private Action? _confirmed, _cancelled;

    public override void Init() => _sureButton.onClick.AddListener(SureData);

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Only an ok makes others wait. With A (ok) open, B and C queue; if B has no ok, a later D
        // replaces it while C still waits.
        if (IsOpen && _confirmed is not null) _waiting.Enqueue((data, ok, cancel));
        else Say(data, ok, cancel);
    }

    public override void Hide()
    {
        // End calls Leave instead, because emptying the queue here loses the messages that wait,
        // and their answers are not called.
        _waiting.Clear();
        Leave();
    }

    public void SureData() => End(_confirmed);

    public void CancelData() => End(_cancelled);

    private void Say(object? data, Action? ok, Action? cancel)
    {
        AnalysisInTranslate.SetText(_titleText, 91900101);
        AnalysisInTranslate.SetText(_buttonText, 91900102);
        GoodNews? news = data as GoodNews;
        // GoodNews(5) gives the number 5, which TextOf looks up in the tables; other data goes
        // there unchanged.
        _contentText.text = TextOf(news?.Text ?? data);
        (_glad.Active, _sorry.Active) = (news is not null, news is null);
        (_confirmed, _cancelled) = (ok, cancel);
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_panel.Node);
    }

    /// <summary>The answer may say the next thing itself; it goes before those that wait.</summary>
    private void End(Action? answer)
    {
        // Closed before the answer runs, so that a Show from within it is said at once and not
        // queued.
        Leave();
        answer?.Invoke();
        if (!IsOpen && _waiting.TryDequeue(out (object? Data, Action? Ok, Action? Cancel) next)) Say(next.Data, next.Ok, next.Cancel);
    }

    private void Leave()
    {
        _confirmed = _cancelled = null;
        base.Hide();
    }
}
