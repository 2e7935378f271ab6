using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Something about the team that the player has to answer. One stays until it is answered.</summary>
public class TeamQuestion(Node transform, int sure, int cancel) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("txt_Content")] private readonly Text txt_Content = null!;
    [TransformPath("btn_Sure")] private readonly IButton btn_Sure = null!;
    [TransformPath("btn_Sure/text")] private readonly Text sureText = null!;
    [TransformPath("btn_Cancel")] private readonly IButton btn_Cancel = null!;
    [TransformPath("btn_Cancel/text")] private readonly Text cancelText = null!;

    public bool IsShown => Transform.Active;

    /// <summary>The question is gone when its answer runs: that may ask the next one.</summary>
    public void Ask(string words, Action yes, Action? no = null)
    {
        txt_Content.text = words;
        Offer(btn_Sure, sureText, sure, yes);
        Offer(btn_Cancel, cancelText, cancel, no);
        Open(null);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
    }

    private void Offer(IButton button, Text label, int caption, Action? answer)
    {
        AnalysisInTranslate.SetText(label, caption);
        button.onClick.RemoveAllListeners();
        button.onClick.AddListener(() =>
        {
            Close();
            answer?.Invoke();
        });
    }
}
