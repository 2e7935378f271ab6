using Valley.Engine;

namespace Valley.Client;

/// <summary>Lasts as long as blows fall, and some seconds after the last.</summary>
internal sealed class UnderFire(float seconds, Action<bool> changed)
{
    private Tween? _end;

    public bool IsOn { get; private set; }

    public void Strike()
    {
        _end?.Kill();
        _end = TimerTween.AddTimer(seconds, End);
        if (!IsOn) changed(IsOn = true);
    }

    /// <summary>For whoever shows nothing of it any more.</summary>
    public void Forget()
    {
        _end?.Kill();
        IsOn = false;
    }

    private void End() => changed(IsOn = false);
}
