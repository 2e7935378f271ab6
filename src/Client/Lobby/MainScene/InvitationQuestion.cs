/*
 * Fills the question with one invitation: the sender's picture, score and name, and a tick box
 * that reports to the caller through block. The two buttons and the opening are left to
 * TeamQuestion.Ask, which comes last, when the rest is filled in.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Somebody wants the player in his team.</summary>
public sealed class InvitationQuestion(Node transform) : TeamQuestion(transform)
{
    [TransformPath("head")] private readonly Image head = null!;
    [TransformPath("scoreimg/text")] private readonly Text score = null!;
    [TransformPath("Toggle")] private readonly Toggle toggle = null!;
    [TransformPath("Toggle/Label")] private readonly Text label = null!;

    /// <summary>Who asks.</summary>
    public int inviteUID { get; private set; }

    /// <param name="block">Whether he may never ask again.</param>
    public void Ask(TeamInfo.TeamInvite invitation, Action<bool> block, Action yes, Action no)
    {
        inviteUID = invitation.uid;
        head.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(invitation.headId);
        score.text = invitation.score.ToString("N0");
        // The old listener goes before the tick is cleared and the new one comes after, so the
        // reset reaches neither this block action nor the one before.
        toggle.ValueChanged.RemoveAllListeners();
        toggle.IsOn = false;
        toggle.ValueChanged.AddListener(block);
        AnalysisInTranslate.SetText(label, MainSceneConst.NoMoreFrom, invitation.nickname);
        Ask(invitation.nickname, yes, no);
    }
}
