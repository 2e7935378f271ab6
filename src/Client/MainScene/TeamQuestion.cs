using Valley.Engine;

namespace Valley.Client;

/// <summary>Something about the team that the player has to answer. One stays until it is answered.</summary>
public class TeamQuestion(Node transform) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("txt_Content")] private readonly Text _txt_Content = null!;
    [TransformPath("btn_Sure")] private readonly IButton _btn_Sure = null!;
    [TransformPath("btn_Cancel")] private readonly IButton _btn_Cancel = null!;

    public bool IsShown => Transform.Active;

    /// <summary>The question is gone when its answer runs: that may ask the next one.</summary>
    /// <param name="words">Nothing when it is always the same.</param>
    public void Ask(string? words, Action yes, Action? no = null)
    {
        if (words is not null) _txt_Content.text = words;
        Offer(_btn_Sure, yes);
        Offer(_btn_Cancel, no);
        Open(null);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
    }

    private void Offer(IButton button, Action? answer)
    {
        button.onClick.SetListener(() =>
        {
            Close();
            answer?.Invoke();
        });
    }
}
