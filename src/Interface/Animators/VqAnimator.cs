using Valley.Engine;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>
/// Moves one property of a node along curves: after a delay, once, in a loop, or there and back. Members of the family
/// only say what a curve value means.
/// </summary>
public abstract partial class VqAnimator : Behaviour
{
    /// <summary>Seconds that count as none.</summary>
    private const float Nothing = 1e-6f;

    private readonly float[] _args;
    private float _share;

    protected VqAnimator(int curveCount)
    {
        _args = new float[curveCount];
        curves = [.. _args.Select(_ => new CurveWrapper())];
    }

    /// <summary>Its own node unless another one is set.</summary>
    public Node Target { get => field ??= Node; set; } = null!;

    public EBlendingMode BlendingMode { get; set; } = EBlendingMode.SWITCH_TO_LATTER;
    public ELoopMode LoopMode { get; set; }
    public float AnimationDelay { get; set; }
    public float AnimationLength { get; set; } = 0.5f;
    public float LoopInterval { get; set; }

    /// <summary>The longest step of a frame: after a stall the animation goes on where it was.</summary>
    public float maxDeltaTime { get; set; } = 0.1f;

    public bool AutoPlay { get; set; }

    /// <summary>One for each part of the value.</summary>
    public CurveWrapper[] curves { get; set; }

    /// <summary>For templates and styles: the same curve for all parts.</summary>
    public Curve? curve
    {
        get => null;
        set
        {
            if (value is null) return;
            foreach (CurveWrapper wrapper in curves) wrapper.Curve = value;
        }
    }

    /// <summary>Gets the animator, its old and its new state.</summary>
    public Action<VqAnimator, EState, EState>? OnStateChanged;

    /// <summary>Called at the next finish only.</summary>
    public Action<VqAnimator>? DisposableOnFinish;

    [NotSaved]
    public EState State
    {
        get;
        set
        {
            if (field == value) return;
            EState old = field;
            field = value;
            OnStateChanged?.Invoke(this, old, value);
        }
    }

    public bool IsPlaying() => State != EState.STOP;

    /// <summary>Starts from the beginning. False when a running play may not be disturbed.</summary>
    public bool Play()
    {
        if (IsPlaying() && !EndPrevious()) return false;
        _share = 0;
        OnPlay();
        Evaluate(0);
        State = EState.DELAY;
        return true;
    }

    /// <summary>Leaves the property where it is.</summary>
    public void Stop()
    {
        _share = 0;
        State = EState.STOP;
        OnStop();
    }

    /// <summary>Jumps to the end.</summary>
    public void Finish()
    {
        _share = 0;
        Evaluate(1);
        State = EState.STOP;
        OnStop();
        Action<VqAnimator>? tell = DisposableOnFinish;
        DisposableOnFinish = null;
        tell?.Invoke(this);
    }

    public void ResetToInitialState()
    {
        _share = 0;
        Evaluate(0);
        State = EState.STOP;
    }

    /// <summary>Puts the property to its rest value.</summary>
    public virtual void ResetToStaticState() { }

    /// <summary>Hands the settings to another animator of the same kind; both then share their curves.</summary>
    public virtual void CopyTo(VqAnimator other)
    {
        if (!Assert.AssertNotNull(other) || !Assert.AssertEquals(other.curves.Length, curves.Length)) return;
        other.Target = Target;
        other.BlendingMode = BlendingMode;
        other.LoopMode = LoopMode;
        other.curves = [.. curves];
        other.AnimationDelay = AnimationDelay;
        other.AnimationLength = AnimationLength;
        other.LoopInterval = LoopInterval;
        other.maxDeltaTime = maxDeltaTime;
        other.AutoPlay = AutoPlay;
    }

    protected virtual void OnStop() { }
    protected virtual void OnPlay() { }

    /// <summary>A pass begins.</summary>
    protected virtual void OnStartPlay() { }

    /// <summary>Applies the curve values to the target.</summary>
    protected abstract void Interpolate(float[] args);

    private bool EndPrevious()
    {
        if (BlendingMode == EBlendingMode.THROW_EXCEPTION) Assert.Fail("Previous animation is not finished");
        if (BlendingMode != EBlendingMode.SWITCH_TO_LATTER) return false;
        Finish();
        return true;
    }

    private void Evaluate(float time)
    {
        for (int i = 0; i < _args.Length; i++) _args[i] = curves[i].Curve.At(time);
        Interpolate(_args);
    }
}
