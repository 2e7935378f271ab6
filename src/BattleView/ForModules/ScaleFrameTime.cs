using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Slows time on a schedule of fixed steps after an effect has appeared. The steps follow real time, so that a pause
/// asked for here ends by itself.
/// </summary>
public sealed class ScaleFrameTime : Behaviour
{
    private int _currentFrame;
    private bool _paused;

    public ScaleFrameTimeInfo[] frameTimeScale { get; set; } = [];

    public void StopAllScale()
    {
        foreach (ScaleFrameTimeInfo info in frameTimeScale) TimeScaleManager.Instance.StopTimeScale(info);
    }

    public void Pause()
    {
        _paused = true;
        StopAllScale();
        Clock.TimeScale = 1;
    }

    public void Resume() => _paused = false;

    protected override void OnEnabled() => _currentFrame = 0;

    protected override void OnDisabled() => StopAllScale();

    protected override void OnFixedUpdate()
    {
        if (_paused) return;
        foreach (ScaleFrameTimeInfo info in frameTimeScale)
        {
            if (info.frame == _currentFrame) TimeScaleManager.Instance.StartTimeScale(info, info.scale);
            else if (info.frame + info.frameCount == _currentFrame) TimeScaleManager.Instance.StopTimeScale(info);
        }
        _currentFrame++;
    }
}
