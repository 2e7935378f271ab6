using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Glides to a target that may move, and tells once that it is there.</summary>
public sealed class MoveToTarget : Behaviour
{
    public delegate void OnEnd();

    private Node? _cTargetTrans;
    private float _fMoveTime;
    private bool _bIsRunning;

    public event OnEnd? OnEndEvent;

    public void SetTarget(Node target, float time)
    {
        (_cTargetTrans, _fMoveTime) = (target, time);
        _bIsRunning = true;
    }

    protected override void OnUpdate()
    {
        if (!_bIsRunning || !Exists(_cTargetTrans)) return;
        _bIsRunning = _fMoveTime > 0;
        Node.Position = Glide.Step(Node.Position, _cTargetTrans.Position, ref _fMoveTime);
        if (!_bIsRunning) OnEndEvent?.Invoke();
    }

    /// <summary>A parked effect forgets where it was going.</summary>
    protected override void OnDisabled()
    {
        _bIsRunning = false;
        _cTargetTrans = null;
    }
}
