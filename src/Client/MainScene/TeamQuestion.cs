using Valley.Engine;

namespace Valley.Client;

/// <summary>Something about the team that the player has to answer. One stays until it is answered.</summary>
public class TeamQuestion(Node transform) : SubWindow(transform)
{
    [TransformPath("txt_Content")] private readonly Text _contentText = null!;
    [TransformPath("btn_Sure")] private readonly IButton _sureButton = null!;
    [TransformPath("btn_Cancel")] private readonly IButton _cancelButton = null!;

    public bool IsShown => Transform.Active;

    /// <summary>The question is gone when its answer runs: that may ask the next one.</summary>
    /// <param name="words">Nothing when it is always the same.</param>
    public void Ask(string? words, Action yes, Action? no = null)
    {
        if (words is not null) _contentText.text = words;
        Offer(_sureButton, yes);
        Offer(_cancelButton, no);
        Open(null);
        UIWindowEffect.ShowWindow_Scale(Transform);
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
