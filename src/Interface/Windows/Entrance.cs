using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A part of a window or widget that glides to its place and fades in whenever that opens.</summary>
public sealed class Entrance : Behaviour
{
    private const float Seconds = 0.24f;

    private Tween? _glide;
    private Vector2 _place;

    /// <summary>Where it comes from, measured from its place.</summary>
    public Vector2 From { get; set; } = new(-60, 0);

    /// <summary>Parts that come one after another are 0.04 seconds apart.</summary>
    public float Delay { get; set; }

    public static void PlayAll(Node root)
    {
        foreach (Entrance part in root.GetAll<Entrance>()) part.Play();
    }

    private void Play()
    {
        if (_glide is not { IsPlaying: true }) _place = Rect.AnchoredPosition;
        Tweens.Kill(Rect);
        CanvasGroup group = Node.GetOrAdd<CanvasGroup>();
        Tweens.Kill(group);
        group.Alpha = 0;
        Rect.AnchoredPosition = _place + From;
        _glide = Rect.MoveAnchoredTo(_place, Seconds).SetEase(Ease.OutCubic).SetDelay(Delay).InRealTime();
        group.FadeTo(1, Seconds).SetEase(Ease.OutCubic).SetDelay(Delay).InRealTime();
    }
}
