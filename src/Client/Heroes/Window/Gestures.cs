using Valley.Engine;

namespace Valley.Client;

/// <summary>Somebody who waits greets when he comes, and shows now and then what else he can do.</summary>
public sealed class Gestures : Behaviour
{
    private const float LeastRest = 7, MostRest = 15, JoySeconds = 4;

    private static readonly string[] _moves = ["greet", "skill1", "attack", "win", "skill2"];

    private float _left = 0.3f;
    private int _next;
    private bool _isMoving;

    /// <summary>The next one at once.</summary>
    public void Perform()
    {
        string move = _moves[_next++ % _moves.Length];
        (_isMoving, _left) = (true, SecondsOf(move));
        Play(move);
    }

    protected override void OnUpdate()
    {
        _left -= Clock.Delta;
        if (_left > 0) return;
        if (!_isMoving)
        {
            Perform();
            return;
        }
        (_isMoving, _left) = (false, float.Lerp(LeastRest, MostRest, Random.Shared.NextSingle()));
        Play("idle");
    }

    private void Play(string move)
    {
        foreach (Animator animator in Node.GetAll<Animator>()) animator.SetTrigger(move);
    }

    /// <summary>Joy has no end of its own.</summary>
    private float SecondsOf(string move) =>
        Node.GetAll<ModelRenderer>().Select(it => it.Model?.Find(move)).FirstOrDefault(it => it is not null) is { Loops: false } clip ? clip.Seconds : JoySeconds;
}
