using Valley.Engine;

namespace Valley.Interface;

/// <summary>Calls back once after a short wait: for views and windows, never for the rules of a battle.</summary>
public static class TimerTween
{
    /// <summary>Follows the game's time unless the caller switches it with InRealTime. Kill cancels the call.</summary>
    public static Tween AddTimer(float duration, Action callback) => Tweens.After(duration, callback);
}
