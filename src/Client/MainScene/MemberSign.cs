/*
 * Shows a member's escaped name, his state in words and colour, and a crown beside the name if he
 * leads, all of it set anew by Show.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using State = Valley.Client.TeamInfo.TeamUserState;

namespace Valley.Client;

/// <summary>Name and state over the head of a member of the team.</summary>
public sealed class MemberSign(Node transform) : SubWindow(transform)
{
    private const float CrownGap = 34;

    private static readonly Color _ready = Color.FromRgb(0x7FEA9B), _away = Color.FromRgb(0x8D9BD0), _busy = Color.FromRgb(0xFFD27A);

    [TransformPath("nameTex")] private readonly Text _nameText = null!;
    [TransformPath("stateTex")] private readonly Text _stateText = null!;
    [TransformPath("img_Leader")] private readonly Image _leaderImage = null!;

    public void Show(TeamInfo.TeamItem member, bool leads)
    {
        Transform.Active = true;
        // He may have renamed himself since he came.
        _nameText.text = Markup.Escape(member.uid == Hub.mUserInfo.Uid ? Hub.mUserInfo.Nickname : member.name);
        AnalysisInTranslate.SetText(_stateText, MainSceneConst.TeamState(member.state));
        _stateText.Color = member.state switch
        {
            State.ready => _ready,
            State.offline => _away,
            _ => _busy,
        };
        _leaderImage.Node.Active = leads;
        Rect crown = _leaderImage.Rect;
        // The crown hangs left of a centred name, measured by the text's width up to that of its
        // box: a name of 120 in a box of 200 puts it at -60 - 34 = -94, one of 300 at -100 - 34 =
        // -134.
        crown.AnchoredPosition = new Vector2(-MathF.Min(_nameText.PreferredWidth, _nameText.Rect.Width) / 2 - CrownGap, crown.AnchoredPosition.Y);
    }

    public void Hide() => Transform.Active = false;
}
