using Valley.Engine;

namespace Valley.Client;

/// <summary>A question about the team in one of three looks, for whoever needs one.</summary>
[UIWidget(WidgetEnum.TeamTips, "WidgetWindows/UIWidget_TeamTips")]
public sealed class UIWidget_TeamTips(string path) : WidgetWindow(path)
{
    [TransformPath("tips1")] private readonly Node _firstTip = null!;
    [TransformPath("tips2")] private readonly Node _secondTip = null!;
    [TransformPath("tips3")] private readonly Node _thirdTip = null!;

    private Action? _confirmed, _cancelled;

    /// <param name="Type">The look, from 1 to 3.</param>
    public readonly record struct TeamTipsType(int Type, string tips);

    public override void Init()
    {
        base.Init();
        foreach (Node look in (Node[])[_firstTip, _secondTip, _thirdTip])
        {
            look.Need<IButton>("btn_Sure").onClick.AddListener(() => End(_confirmed));
            look.Need<IButton>("btn_Cancel").onClick.AddListener(() => End(_cancelled));
        }
    }

    /// <param name="data">A <see cref="TeamTipsType"/>.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not TeamTipsType { Type: >= 1 and <= 3 } asked) return;
        (_confirmed, _cancelled) = (ok, cancel);
        Node[] looks = [_firstTip, _secondTip, _thirdTip];
        foreach (Node look in looks) look.Active = false;
        Node chosen = looks[asked.Type - 1];
        chosen.Need<Text>("txt_Content").text = asked.tips;
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(chosen);
    }

    /// <summary>The answer comes last: it may ask again.</summary>
    private void End(Action? answer)
    {
        Hide();
        answer?.Invoke();
    }
}
