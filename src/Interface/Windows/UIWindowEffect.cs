using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>How windows and popups come and go.</summary>
public static class UIWindowEffect
{
    /// <summary>How long popups take to open.</summary>
    public const float PopSeconds = 0.3f;

    private const float SmallestScale = 0.1f;

    public static void ShowWindow_Scale(Node target, float time = PopSeconds, Action? callback = null)
    {
        target.LocalScale = new Vector3(SmallestScale);
        Tweens.Kill(target);
        target.Active = true;
        Tween pop = target.ScaleTo(1, time).SetEase(Ease.OutBack);
        if (callback is not null) pop.OnComplete(callback);
    }

    /// <summary>Only with a callback the target is inactive at the end.</summary>
    public static void HideWindow_Scale(Node target, float time, Action? callback = null)
    {
        Tween pop = target.ScaleTo(0, time).SetEase(Ease.Linear);
        if (callback is null) return;
        pop.OnComplete(() =>
        {
            target.Active = false;
            callback();
        });
    }
}
