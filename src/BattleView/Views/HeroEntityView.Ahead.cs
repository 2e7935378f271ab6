using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// The player's hero turns as soon as his stick does. The battle does so only when the order has come back: what it tells
/// until then of older orders is not shown, or the model would turn to and fro.
/// </summary>
public sealed partial class HeroEntityView
{
    /// <summary>After the stick was let go. What the battle hasn't done by then, it does not do.</summary>
    private const float LongestLead = 0.8f;

    private SVector3? _ahead;
    private float _sinceAhead;

    /// <summary>For as long as the stick is held. Whoever fights or can't walk does not turn.</summary>
    public void TurnAhead(int angle)
    {
        if (!IsFreeToWalk || !m_cEntity.UnitMove.CanMove(EMoveType.ENormal)) return;
        SVector3 direction = m_cEntity.FindDirection(angle);
        if (_ahead != direction) base.SetForward(direction, false);
        (_ahead, _sinceAhead) = (direction, 0);
    }

    private bool IsFreeToWalk => m_cEntity.GetCurrentState() is EFsmStateType.None or EFsmStateType.Idle or EFsmStateType.Move;

    public override void SetForward(SVector3 forward, bool immediately)
    {
        if (_ahead is not null && IsFreeToWalk) return;
        _ahead = null;
        base.SetForward(forward, immediately);
    }

    private void UpdateAhead()
    {
        if (_ahead is null) return;
        _sinceAhead += Clock.Delta;
        if (IsFreeToWalk && _sinceAhead < LongestLead) return;
        _ahead = null;
        base.SetForward(m_cEntity.LogicForward, false);
    }
}
