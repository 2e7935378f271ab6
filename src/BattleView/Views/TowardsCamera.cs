using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// From above one would see little of anybody but his hat: whoever stands leans away from the camera and turns a little
/// towards it. So it sees his face, his body and his legs.
/// </summary>
internal sealed class TowardsCamera : Behaviour
{
    private const float Lean = 20, Turn = 32, HeadShare = 1.5f, SecondsToFall = 0.5f;

    /// <summary>Whoever looks away from the camera as far as this turns as far as he can.</summary>
    private const float FullTurnAt = 140;

    /// <summary>
    /// Somewhere he has to turn his back. He does so where few go, not on the way straight up; degrees, as the camera sees him.
    /// </summary>
    private const float BackAt = -155, BackWidth = 20;

    private Animator? _animator;
    private float _standing = 1;

    public Func<bool> Stands { get; set; } = static () => true;

    protected override void OnCreated() => _animator = Node.GetAll<Animator>(includeInactive: true).FirstOrDefault();

    protected override void OnUpdate()
    {
        if (_animator is null || MobaGameSys.instance.ChaseCamera?.mainCamera is not { } camera) return;
        _standing = Clock.Approach(_standing, Stands() ? 1 : 0, SecondsToFall);
        Vector3 away = Vector3.Normalize(camera.Node.Forward with { Y = 0 });
        float turn = TurnFrom(Angles.SignedBetween(-away, Node.Forward, Vector3.UnitY));
        Quaternion seen = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, away), Lean * _standing * Angles.ToRadians)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * Angles.ToRadians);
        Quaternion own = Node.Rotation;
        _animator.HeadTurn = turn * HeadShare * _standing;
        _animator.Bearing = Quaternion.Conjugate(own) * seen * own;
    }

    /// <param name="angle">From the camera to where he looks, in degrees to either side.</param>
    private static float TurnFrom(float angle)
    {
        float fromBack = MathF.IEEERemainder(angle - BackAt, 360);
        return -Turn * Math.Clamp(angle / FullTurnAt, -1, 1) * Math.Min(Math.Abs(fromBack) / BackWidth, 1);
    }
}
