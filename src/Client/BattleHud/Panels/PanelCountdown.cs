using Valley.Engine;

namespace Valley.Client;

/// <summary>Whole seconds that a panel counts down to 0. It ends with the object that shows them.</summary>
internal static class PanelCountdown
{
    /// <param name="show">Each number once, the first and 0 too.</param>
    public static Tween Run(Node shownOn, int seconds, Action<int> show, Ease ease = Ease.Linear)
    {
        int left = seconds;
        show(left);
        return Tweens.To(shownOn, () => left, next =>
        {
            if (next == left) return;
            left = next;
            show(left);
        }, 0, seconds).SetEase(ease);
    }
}
