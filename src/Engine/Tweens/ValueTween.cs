/*
 * Mixes a fixed goal with a start value that is read when the tween begins, not when it is built.
 */
namespace Valley.Engine;

internal sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _mix;
    private readonly T _goal;
    private T _start;

    public ValueTween(Func<T> get, Action<T> set, T goal, float duration, Func<T, T, float, T> mix)
    {
        (_get, _set, _goal, _start, _mix) = (get, set, goal, goal, mix);
        Duration = duration;
    }

    protected override void Begin() => _start = _get();

    /// <summary>
    /// At 1 the goal itself is set, since mixing floats could miss it by a rounding error.
    /// </summary>
    protected override void Apply(float share) => _set(share == 1 ? _goal : _mix(_start, _goal, share));
}
