namespace Valley.Engine;

/// <summary>A tween that changes nothing: a timer.</summary>
internal sealed class DelayTween : Tween
{
    public DelayTween(float duration) => Duration = duration;

    protected override void Apply(float share) { }
}
