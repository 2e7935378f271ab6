using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// A value on its way. It begins when its delay is over, ends exactly on its goal, and ends silently when its
/// target is gone. It can be waited for in a routine.
/// </summary>
public abstract class Tween : IPending
{
    private float _elapsed;
    private float _delay;
    private int _loops = 1;
    private LoopKind _loopKind;
    private Ease _ease = Ease.OutQuad;
    private bool _hasBegun;
    private Action? _onComplete;

    internal object? Target { get; init; }

    internal bool IsInSequence { get; set; }

    public float Duration { get; protected set; }

    public bool IsRealTime { get; private set; }

    public bool IsPlaying => !IsDone;

    public bool IsDone { get; private set; }

    /// <summary>How long it runs with delay and loops; endless ones count once.</summary>
    internal float TotalTime => _delay + Duration * Math.Max(1, _loops);

    public Tween SetEase(Ease ease) => Set(() => _ease = ease);

    public Tween SetDelay(float seconds) => Set(() => _delay = seconds);

    /// <summary>-1 runs for ever.</summary>
    public Tween SetLoops(int count, LoopKind kind = LoopKind.Restart) => Set(() => (_loops, _loopKind) = (count, kind));

    public Tween OnComplete(Action action) => Set(() => _onComplete += action);

    public Tween InRealTime(bool real = true) => Set(() => IsRealTime = real);

    /// <summary>Stops where it is, without completing.</summary>
    public void Kill() => IsDone = true;

    protected virtual void Begin() { }

    /// <summary>Sets the value for an eased share of the way.</summary>
    protected abstract void Apply(float share);

    internal void Advance(float seconds)
    {
        if (IsDone) return;
        if (Target is EngineObject { IsDestroyed: true })
        {
            Kill();
            return;
        }
        Seek(_elapsed + seconds);
    }

    internal void Rewind() => IsDone = false;

    internal void Seek(float elapsed)
    {
        _elapsed = elapsed;
        if (IsDone || _elapsed < _delay) return;
        if (!_hasBegun)
        {
            _hasBegun = true;
            Begin();
        }
        Play(_elapsed - _delay);
    }

    private void Play(float time)
    {
        int loop = Duration <= 0 ? Math.Max(1, _loops) : (int)(time / Duration);
        if (_loops >= 0 && loop >= _loops)
        {
            bool endsAtStart = _loopKind == LoopKind.ThereAndBack && _loops % 2 == 0;
            Apply(endsAtStart ? 0 : 1);
            if (IsDone) return;
            IsDone = true;
            _onComplete?.Invoke();
            return;
        }
        float share = time / Duration - loop;
        if (_loopKind == LoopKind.ThereAndBack && loop % 2 == 1) share = 1 - share;
        Apply(_ease.Apply(share));
    }

    private Tween Set(Action change)
    {
        change();
        return this;
    }
}
