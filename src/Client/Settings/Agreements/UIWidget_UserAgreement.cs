using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A long text to read, with one button.</summary>
[UIWidget(WidgetEnum.UserAgreement, "WidgetWindows/UIWidget_UserAgreement")]
public sealed class UIWidget_UserAgreement(string path) : WidgetWindow(path)
{
    [TransformPath("bg/title")] private readonly Text _title = null!;
    [TransformPath("bg/Button")] private readonly IButton _sure = null!;
    [TransformPath("bg/Scroll View/Viewport/Content")] private readonly Node _content = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander _animator = null!;

    public override void Init() => _sure.onClick.AddListener(Hide);

    /// <param name="data">The texts' ids; there is room for as many as the template has labels.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not int[] paragraphs) return;
        _animator.PlayAll();
        _title.text = AnalysisInTranslate.GetTableInTranslate(paragraphs[0] == Agreements.Terms[0] ? Agreements.TermsTitle : Agreements.PrivacyTitle);
        for (int i = 0; i < _content.Children.Count; i++)
        {
            Node child = _content.Children[i];
            child.Active = i < paragraphs.Length;
            child.Get<Text>()?.text = child.Active ? WithHead(AnalysisInTranslate.GetTableInTranslate(paragraphs[i])) : "";
        }
        base.Show(data, ok, cancel);
        _content.Rect!.AnchoredPosition = _content.Rect.AnchoredPosition with { Y = 0 };
    }

    /// <summary>The first line of a paragraph says what it is about.</summary>
    private static string WithHead(string text) =>
        text.Split('\n', 2) is [var head, var words] ? $"<color=#8A3A1C><size=32><b>{head}</b></size></color>\n{words}" : text;
}
