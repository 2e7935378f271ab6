using Valley.Engine;

namespace Valley.Client;

/// <summary>A question about the team in one of three looks, for whoever needs one.</summary>
[UIWidget(WidgetEnum.TeamTips, "WidgetWindows/UIWidget_TeamTips")]
public sealed class UIWidget_TeamTips(string path) : WidgetWindow(path)
{
    [TransformPath("tips1")] private readonly Node _tips1 = null!;
    [TransformPath("tips2")] private readonly Node _tips2 = null!;
    [TransformPath("tips3")] private readonly Node _tips3 = null!;

    private Action? _action_CallBack, _cancel_CallBack;

    /// <param name="Type">The look, from 1 to 3.</param>
    public readonly record struct TeamTipsType(int Type, string tips);

    public override void Init()
    {
        base.Init();
        foreach (Node look in (Node[])[_tips1, _tips2, _tips3])
        {
            look.Find<IButton>("btn_Sure")!.onClick.AddListener(() => End(_action_CallBack));
            look.Find<IButton>("btn_Cancel")!.onClick.AddListener(() => End(_cancel_CallBack));
        }
    }

    /// <param name="data">A <see cref="TeamTipsType"/>.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not TeamTipsType { Type: >= 1 and <= 3 } asked) return;
        (_action_CallBack, _cancel_CallBack) = (ok, cancel);
        Node[] looks = [_tips1, _tips2, _tips3];
        foreach (Node look in looks) look.Active = false;
        Node chosen = looks[asked.Type - 1];
        chosen.Find<Text>("txt_Content")!.text = asked.tips;
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(chosen, PopSeconds);
    }

    /// <summary>The answer comes last: it may ask again.</summary>
    private void End(Action? answer)
    {
        Hide();
        answer?.Invoke();
    }
}
