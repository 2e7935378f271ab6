/*
 * Puts an invitation into the question window before the inherited Ask wires the answers and opens
 * it, and keeps inviteUID so that a withdrawn invitation can be matched with the question on show.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Somebody wants the player in his team.</summary>
public sealed class InvitationQuestion(Node transform) : TeamQuestion(transform)
{
    [TransformPath("head")] private readonly Image _head = null!;
    [TransformPath("scoreimg/text")] private readonly Text _score = null!;
    [TransformPath("Toggle")] private readonly Toggle _toggle = null!;
    [TransformPath("Toggle/Label")] private readonly Text _label = null!;

    /// <summary>Who asks.</summary>
    public int inviteUID { get; private set; }

    /// <param name="block">Whether he may never ask again.</param>
    public void Ask(TeamInfo.TeamInvite invitation, Action<bool> block, Action yes, Action no)
    {
        inviteUID = invitation.uid;
        _head.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(invitation.headId);
        _score.text = invitation.score.ToString("N0");
        // Emptied before the reset and filled after it, so a change raised by the reset itself
        // reaches neither the last inviter's action nor this one's.
        _toggle.ValueChanged.RemoveAllListeners();
        _toggle.IsOn = false;
        _toggle.ValueChanged.AddListener(block);
        string name = Markup.Escape(invitation.nickname);
        AnalysisInTranslate.SetText(_label, MainSceneConst.NoMoreFrom, name);
        Ask(name, yes, no);
    }
}
