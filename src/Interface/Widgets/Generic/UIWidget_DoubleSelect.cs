using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Asks a question with two answers. What is asked while it is open waits its turn.</summary>
[UIWidget(WidgetEnum.DoubleSelect, "WidgetWindows/UIWidget_DoubleSelect")]
public sealed class UIWidget_DoubleSelect(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Image _panel = null!;
    [TransformPath("panel/txt_Title")] private readonly Text _txt_Title = null!;
    [TransformPath("panel/txt_Content")] private readonly Text _txt_Content = null!;
    [TransformPath("panel/btn_Sure")] private readonly IButton _btn_Sure = null!;
    [TransformPath("panel/btn_Cancel")] private readonly IButton _btn_Cancel = null!;
    [TransformPath("Ani")] private readonly VqMovementAnimator _ani = null!;

    private readonly Queue<WinData> _dataList = new();
    private Action? _action_CallBack, _cancel_CallBack;

    private sealed record WinData(object? Content, Action? actionCallBack, Action? cancelCallBack);

    public override void Init()
    {
        _btn_Sure.onClick.AddListener(SureData);
        _btn_Cancel.onClick.AddListener(CancelData);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (IsOpen) _dataList.Enqueue(new WinData(data, ok, cancel));
        else Ask(new WinData(data, ok, cancel));
    }

    public override void Hide()
    {
        _dataList.Clear();
        base.Hide();
    }

    public void SureData() => End(_action_CallBack);

    public void CancelData() => End(_cancel_CallBack);

    private void Ask(WinData question)
    {
        AnalysisInTranslate.SetText(_txt_Title, 91900201);
        AnalysisInTranslate.SetText(_btn_Sure.Node.Find<Text>("text"), 91900202);
        AnalysisInTranslate.SetText(_btn_Cancel.Node.Find<Text>("text"), 91900203);
        _txt_Content.text = TextOf(question.Content);
        (_action_CallBack, _cancel_CallBack) = (question.actionCallBack, question.cancelCallBack);
        base.Show(question.Content);
        UIWindowEffect.ShowWindow_Scale(_panel.Node, PopSeconds);
        _ani.Play();
    }

    /// <summary>The answer may ask the next question itself; it goes before those that wait.</summary>
    private void End(Action? answer)
    {
        base.Hide();
        answer?.Invoke();
        if (!IsOpen && _dataList.TryDequeue(out WinData? next)) Ask(next);
    }
}
