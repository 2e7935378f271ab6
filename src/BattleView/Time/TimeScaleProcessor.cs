using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Without one in the scene, requests for another pace of time have no effect.</summary>
[FrameOrder(0, late: 1000)]
public sealed class TimeScaleProcessor : Behaviour
{
    protected override void OnLateUpdate() => TimeScaleManager.Instance.ApplyTimeScale();

    /// <summary>A battle may end in slow motion, or while it is held: nothing of that is meant for the lobby.</summary>
    protected override void OnDestroyed() => TimeScaleManager.Instance.Reset();
}
