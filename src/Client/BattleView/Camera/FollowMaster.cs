/*
 * Moves its node after a master in each late update and raises an event when it changes between
 * walking and idling. SetFollow places the node and SetSpeed gives the pace, while SetPetState
 * lets the owner force a state. The states Die and Skill suspend the walking until the owner sets
 * another one, because nothing in here leaves them.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Walks behind a master and tells when it starts and stops.</summary>
[FrameOrder(0, late: -80)]
public sealed class FollowMaster : Behaviour
{
    public delegate void ChangeState(EPetState state);

    /// <summary>Metres; closer it doesn't come.</summary>
    public const float Near = 2;

    private const float RestTime = 0.5f;

    private Node? m_cTargetTrans;
    private float m_fSpeed, timer;
    private EPetState m_curPetState;

    public event ChangeState? OnChangeState;

    public void SetFollow(Node? master)
    {
        m_cTargetTrans = master;
        // Puts the node at its resting distance behind the master at once; null only ends the
        // following and leaves the node where it is.
        if (master is not null) Node.Position = master.Position - master.Forward * Near;
    }

    /// <summary>Metres a second.</summary>
    public void SetSpeed(float speed) => m_fSpeed = speed;

    /// <summary>Nobody is told.</summary>
    public void SetPetState(EPetState petState) => m_curPetState = petState;

    protected override void OnLateUpdate()
    {
        if (!Exists(m_cTargetTrans) || m_curPetState is EPetState.Die or EPetState.Skill) return;
        timer -= Clock.Delta;
        // After coming to rest the distance isn't looked at for half a second, so a master who
        // hovers around the limit doesn't make the state flicker.
        if (timer > 0) return;
        Vector3 way = m_cTargetTrans.Position - Node.Position;
        // Also catches a distance of zero, so the direction set as Forward below always has a
        // length.
        if (way.Length() < Near)
        {
            timer = RestTime;
            Enter(EPetState.Idle);
            return;
        }
        Enter(EPetState.Move);
        Node.Forward = way;
        Node.Position = Angles.MoveTowards(Node.Position, m_cTargetTrans.Position, m_fSpeed * Clock.Delta);
    }

    private void Enter(EPetState state)
    {
        // Called again and again while walking or resting; this check keeps the event to real
        // changes.
        if (m_curPetState == state) return;
        m_curPetState = state;
        OnChangeState?.Invoke(state);
    }
}
