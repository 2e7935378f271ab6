/*
 * Gives the chase camera its shaking and its change of orthographic size, at once or over time.
 * Shake only starts a run; the offset comes from GetShakeOffset.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

public sealed partial class ChaseCamera
{
    private readonly CameraShake _shake = new();

    public void SetOrthoSize(float size, float time)
    {
        if (_camera is not { } camera) return;
        if (time <= 0)
        {
            camera.OrthographicSize = size;
            return;
        }
        camera.Node.ScaleTo(CameraOrthoSize / size, time);
        Tweens.To(camera, () => camera.OrthographicSize, value => camera.OrthographicSize = value, size, time);
    }

    /// <param name="nTime">Milliseconds.</param>
    /// <param name="nShakeDelta">How far, in thousandths.</param>
    public void Shake(int nTime, int nShakeDelta, int nShakeSpeed = CameraShake.UsualSpeed) =>
        _shake.Start(nTime, nShakeDelta, nShakeSpeed);

    /// <summary>
    /// Call it once a frame: each call moves the shake on by the frame's time.
    /// </summary>
    public Vector3 GetShakeOffset() => _shake.Next();
}
