using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Somebody who waits greets when he comes, and shows now and then what else he can do. For a blow he turns aside: a weapon
/// that comes at the viewer is nothing but a stump.
/// </summary>
public sealed class Gestures : Behaviour
{
    private const float LeastRest = 7, MostRest = 15, JoySeconds = 4, ShareShown = 0.8f;

    private const float TurnTime = 0.103f;

    /// <summary>Degrees.</summary>
    private const float Aside = 70;

    private static readonly string[] _moves = [Motions.Greet, Motions.Skill1, Motions.Attack, Motions.Win, Motions.Skill2];

    private float _left = 0.3f;
    private int _next;
    private bool _isMoving;
    private float _bearing, _wanted;

    /// <summary>The next one at once.</summary>
    public void Perform()
    {
        string move = _moves[_next++ % _moves.Length];
        (_isMoving, _left) = (true, SecondsOf(move));
        Play(move);
    }

    protected override void OnEnabled() => Rest();

    protected override void OnUpdate()
    {
        Turn();
        _left -= Clock.Delta;
        if (_left > 0) return;
        if (!_isMoving)
        {
            Perform();
            return;
        }
        (_isMoving, _left) = (false, float.Lerp(LeastRest, MostRest, Random.Shared.NextSingle()));
        Rest();
    }

    /// <summary>Who has no stance for viewers waits as in battle.</summary>
    private void Rest()
    {
        Play(Motions.Idle);
        Play(Motions.Stand);
    }

    private void Turn()
    {
        if (_bearing == _wanted) return;
        _bearing = MathF.Abs(_wanted - _bearing) < 0.5f ? _wanted : float.Lerp(_bearing, _wanted, Clock.Ease(TurnTime));
        Quaternion bearing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, _bearing * Angles.ToRadians);
        foreach (Animator animator in Node.GetAll<Animator>()) animator.Bearing = bearing;
    }

    private void Play(string move)
    {
        _wanted = move == Motions.Attack ? Aside : 0;
        foreach (Animator animator in Node.GetAll<Animator>()) animator.SetTrigger(move);
    }

    /// <summary>Joy has no end of its own. The other moves end as in battle: before that he goes back to his stance.</summary>
    private float SecondsOf(string move) =>
        Node.GetAll<ModelRenderer>().Select(it => it.Model?.Find(move)).FirstOrDefault(it => it is not null) is { Loops: false } clip ? clip.Seconds * ShareShown : JoySeconds;
}
