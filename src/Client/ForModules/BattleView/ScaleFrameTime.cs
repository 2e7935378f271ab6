using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Slows time on a schedule of fixed steps after an effect has appeared. The steps follow real time, so that a pause
/// asked for here ends by itself.
/// </summary>
public sealed class ScaleFrameTime : Behaviour
{
    private int currentFrame;
    private bool paused;

    public ScaleFrameTimeInfo[] frameTimeScale { get; set; } = [];

    public void StopAllScale()
    {
        foreach (ScaleFrameTimeInfo info in frameTimeScale) TimeScaleManager.Instance.StopTimeScale(info);
    }

    public void Pause()
    {
        paused = true;
        StopAllScale();
        Clock.TimeScale = 1;
    }

    public void Resume() => paused = false;

    protected override void OnEnabled() => currentFrame = 0;

    protected override void OnDisabled() => StopAllScale();

    protected override void OnFixedUpdate()
    {
        if (paused) return;
        foreach (ScaleFrameTimeInfo info in frameTimeScale)
        {
            if (info.frame == currentFrame) TimeScaleManager.Instance.StartTimeScale(info, info.scale);
            else if (info.frame + info.frameCount == currentFrame) TimeScaleManager.Instance.StopTimeScale(info);
        }
        currentFrame++;
    }
}
