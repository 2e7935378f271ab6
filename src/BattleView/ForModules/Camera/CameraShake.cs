using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>An offset that runs up and down between two limits for a while. Whoever wants to shake asks for it each frame.</summary>
internal sealed class CameraShake
{
    public const int UsualSpeed = 10000;

    private double _fStartShakeTime;
    private float _fShakeTime;
    private int _nShakeDelta, _nCurOffset, _nShakeSpeed;
    private bool _bIsDirChange;

    public void Start(int milliseconds, int delta, int speed)
    {
        _fStartShakeTime = Clock.Time;
        _fShakeTime = milliseconds / 1000f;
        (_nShakeDelta, _nShakeSpeed) = (delta, speed);
        _nCurOffset = 0;
        _bIsDirChange = false;
    }

    public Vector3 Next()
    {
        if (Clock.Time - _fStartShakeTime > _fShakeTime) return Vector3.Zero;
        int step = (int)(Clock.Delta * 1000) * _nShakeSpeed / 1000;
        _nCurOffset += _bIsDirChange ? -step : step;
        if (Math.Abs(_nCurOffset) >= _nShakeDelta)
        {
            _nCurOffset = _bIsDirChange ? -_nShakeDelta : _nShakeDelta;
            _bIsDirChange = !_bIsDirChange;
        }
        return new Vector3(_nCurOffset / 1000f, -_nCurOffset / 1000f, 0);
    }
}
