using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>How popups come and go.</summary>
public static class UIWindowEffect
{
    private const float Smallest = 0.1f;

    public static void ShowWindow_Scale(Node target, float time, Action? callback = null)
    {
        target.LocalScale = new Vector3(Smallest);
        Tweens.Kill(target);
        target.Active = true;
        target.ScaleTo(1, time).SetEase(Ease.OutBack).OnComplete(() => callback?.Invoke());
    }

    /// <summary>Only with a callback is the target switched off in the end.</summary>
    public static void HideWindow_Scale(Node target, float time, Action? callback = null) =>
        target.ScaleTo(0, time).SetEase(Ease.Linear).OnComplete(() =>
        {
            if (callback is null) return;
            target.Active = false;
            callback();
        });
}
