/*
 * Names the invited player in a seat's shadow node and hands his uid to takeBack when the close
 * button is pressed; Hide merely deactivates the node.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Says for whom a seat is kept, and takes the invitation back.</summary>
public sealed class PendingInvitation(Node transform, Action<int> takeBack) : SubWindow(transform)
{
    [TransformPath("invitetips/nameTex")] private readonly Text _nameText = null!;
    [TransformPath("invitetips/nameTex/closeBtn")] private readonly IButton _closeButton = null!;

    public void Show(string name, int uid)
    {
        Transform.Active = true;
        // Escaping covers the name alone, so the colour tag around it still works as markup.
        AnalysisInTranslate.SetText(_nameText, MainSceneConst.Invited, $"<color=#87FF95>{Markup.Escape(name)}</color>");
        _closeButton.onClick.SetListener(() => takeBack(uid));
    }

    public void Hide() => Transform.Active = false;
}
