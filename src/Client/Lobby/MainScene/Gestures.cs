using Valley.Engine;

namespace Valley.Client;

/// <summary>A hero who waits shows now and then what he can do, first of all when he comes.</summary>
public sealed class Gestures : Behaviour
{
    private const float MoveSeconds = 1.1f, LeastRest = 7, MostRest = 15;

    private static readonly string[] moves = ["skill1", "attack", "skill2"];

    private float left = 0.3f;
    private bool isMoving;

    protected override void OnUpdate()
    {
        left -= Clock.Delta;
        if (left > 0) return;
        isMoving = !isMoving;
        left = isMoving ? MoveSeconds : float.Lerp(LeastRest, MostRest, Random.Shared.NextSingle());
        string move = isMoving ? moves[Random.Shared.Next(moves.Length)] : "idle";
        foreach (Animator animator in Node.GetAll<Animator>()) animator.SetTrigger(move);
    }
}
