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

    [TransformPath("nameTex")] private readonly Text _nameTex = null!;
    [TransformPath("stateTex")] private readonly Text _stateTex = null!;
    [TransformPath("img_Leader")] private readonly Image _img_Leader = null!;

    public void Show(TeamInfo.TeamItem member, bool leads)
    {
        Transform.Active = true;
        _nameTex.text = Markup.Escape(member.name);
        AnalysisInTranslate.SetText(_stateTex, MainSceneConst.TeamState(member.state));
        _stateTex.Color = member.state switch
        {
            State.ready => _ready,
            State.offline => _away,
            _ => _busy,
        };
        _img_Leader.Node.Active = leads;
        Rect crown = _img_Leader.Rect;
        crown.AnchoredPosition = new Vector2(-MathF.Min(_nameTex.PreferredWidth, _nameTex.Rect.Width) / 2 - CrownGap, crown.AnchoredPosition.Y);
    }

    public void Hide() => Transform.Active = false;
}
