using Valley.Engine;

namespace Valley.Client;

/// <summary>A hero who waits shows now and then what he can do, first of all when he comes.</summary>
public sealed class Gestures : Behaviour
{
    private const float MoveSeconds = 1.1f, LeastRest = 7, MostRest = 15;

    private static readonly string[] _moves = ["skill1", "attack", "skill2"];

    private float _left = 0.3f;
    private bool _isMoving;

    protected override void OnUpdate()
    {
        _left -= Clock.Delta;
        if (_left > 0) return;
        _isMoving = !_isMoving;
        _left = _isMoving ? MoveSeconds : float.Lerp(LeastRest, MostRest, Random.Shared.NextSingle());
        string move = _isMoving ? _moves[Random.Shared.Next(_moves.Length)] : "idle";
        foreach (Animator animator in Node.GetAll<Animator>()) animator.SetTrigger(move);
    }
}
