using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>An offset that runs up and down between two limits for a while. Whoever wants to shake asks for it each frame.</summary>
internal sealed class CameraShake
{
    public const int UsualSpeed = 10000;

    private double _startTime;
    private float _shakeTime;
    private int _mostOffset, _offset, _speed;
    private bool _isGoingBack;

    public void Start(int milliseconds, int delta, int speed)
    {
        _startTime = Clock.Time;
        _shakeTime = milliseconds / 1000f;
        (_mostOffset, _speed) = (delta, speed);
        _offset = 0;
        _isGoingBack = false;
    }

    public Vector3 Next()
    {
        if (Clock.Time - _startTime > _shakeTime) return Vector3.Zero;
        int step = (int)(Clock.Delta * 1000) * _speed / 1000;
        _offset += _isGoingBack ? -step : step;
        if (Math.Abs(_offset) >= _mostOffset)
        {
            _offset = _isGoingBack ? -_mostOffset : _mostOffset;
            _isGoingBack = !_isGoingBack;
        }
        return new Vector3(_offset / 1000f, -_offset / 1000f, 0);
    }
}
