/*
 * Writes a member's name and state into a sign, with a colour for the state and a crown beside the
 * name of the one who leads. Show sets all of this anew, so one sign can serve different members
 * in turn.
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

    private static readonly Color Ready = Color.FromRgb(0x7FEA9B), Away = Color.FromRgb(0x8D9BD0), Busy = Color.FromRgb(0xFFD27A);

    [TransformPath("nameTex")] private readonly Text nameTex = null!;
    [TransformPath("stateTex")] private readonly Text stateTex = null!;
    [TransformPath("img_Leader")] private readonly Image img_Leader = null!;

    public void Show(TeamInfo.TeamItem member, bool leads)
    {
        Transform.Active = true;
        nameTex.text = member.name;
        AnalysisInTranslate.SetText(stateTex, MainSceneConst.TeamState(member.state));
        stateTex.Color = member.state switch
        {
            State.ready => Ready,
            State.offline => Away,
            _ => Busy,
        };
        img_Leader.Node.Active = leads;
        Rect crown = img_Leader.Rect;
        // The crown keeps its height and moves with the width of the name, which counts at most as
        // wide as its box. In a box of 160, a name of 100 gives -50 - 34 = -84, and one of 200
        // gives -80 - 34 = -114.
        crown.AnchoredPosition = new Vector2(-MathF.Min(nameTex.PreferredWidth, nameTex.Rect.Width) / 2 - CrownGap, crown.AnchoredPosition.Y);
    }

    public void Hide() => Transform.Active = false;
}
