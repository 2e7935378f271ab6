using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Glides to a target that may move, and tells once that it is there.</summary>
public sealed class MoveToTarget : Behaviour
{
    public delegate void OnEnd();

    private Node? _target;
    private float _moveTime;
    private bool _isRunning;

    public event OnEnd? OnEndEvent;

    public void SetTarget(Node target, float time)
    {
        (_target, _moveTime) = (target, time);
        _isRunning = true;
    }

    protected override void OnUpdate()
    {
        if (!_isRunning || !Exists(_target)) return;
        _isRunning = _moveTime > 0;
        Node.Position = Glide.Step(Node.Position, _target.Position, ref _moveTime);
        if (!_isRunning) OnEndEvent?.Invoke();
    }

    /// <summary>A parked effect forgets where it was going.</summary>
    protected override void OnDisabled()
    {
        _isRunning = false;
        _target = null;
    }
}
