using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Walks behind a master and tells when it starts and stops.</summary>
[FrameOrder(0, late: -80)]
public sealed class FollowMaster : Behaviour
{
    public delegate void ChangeState(EPetState state);

    /// <summary>Metres; closer it doesn't come.</summary>
    public const float Near = 2;

    private const float RestTime = 0.5f, NearPlace = 0.7f;

    private Node? _target;
    private float _speed, _timer;
    private EPetState _curPetState;

    public event ChangeState? OnChangeState;

    /// <summary>A place beside its master where it is to wait; at zero it waits wherever it comes near him.</summary>
    [NotSaved] public Func<Vector3> Aside { get; set; } = static () => default;

    public void SetFollow(Node? master)
    {
        _target = master;
        if (master is not null) Join(master.Position, master.Forward);
    }

    /// <summary>Behind its master and to his side, near enough to rest: straight behind him it would hide his feet.</summary>
    public void Join(Vector3 master, Vector3 facing) =>
        Node.Position = master + (Vector3.Cross(Vector3.UnitY, facing) - facing) * (Near * 0.7f);

    /// <summary>Metres a second.</summary>
    public void SetSpeed(float speed) => _speed = speed;

    /// <summary>Nobody is told.</summary>
    public void SetPetState(EPetState petState) => _curPetState = petState;

    protected override void OnLateUpdate()
    {
        if (!Exists(_target) || _curPetState is EPetState.Die or EPetState.Skill) return;
        _timer -= Clock.Delta;
        if (_timer > 0) return;
        Vector3 aside = Aside(), goal = _target.Position + aside, way = goal - Node.Position;
        if (way.Length() < (aside == default ? Near : NearPlace))
        {
            _timer = RestTime;
            Enter(EPetState.Idle);
            return;
        }
        Enter(EPetState.Move);
        Node.Forward = way;
        Node.Position = Angles.MoveTowards(Node.Position, goal, _speed * Clock.Delta);
    }

    private void Enter(EPetState state)
    {
        if (_curPetState == state) return;
        _curPetState = state;
        OnChangeState?.Invoke(state);
    }
}
