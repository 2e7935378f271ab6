/*
 * Stands between a unit and its picture: each command goes to the wrapped view through Guard, so
 * an exception there does not break the unit's logic. All commands return nothing, so no fallback
 * answers are needed. A method added to IEntityView must be forwarded here too, because its
 * default body would otherwise swallow the call without a compile error.
 */
namespace Valley.Battle;

/// <summary>The view that a unit talks to; the picture reaches its own part through <see cref="Inner"/>.</summary>
public sealed class GuardedView(IEntityView view) : IEntityView
{
    /// <summary>
    /// Calls made through this bypass Guard, and their exceptions reach the caller.
    /// </summary>
    public IEntityView Inner => view;

    /// <summary>
    /// The wrapped view receives the unit itself, so handlers it adds to the unit's signals are
    /// called by those signals and not through this wrapper.
    /// </summary>
    public void BindEntity(BaseEntity unit) => Guard.Call(view, unit, static (it, unit) => it.BindEntity(unit));

    public void SetPosition(SVector3 pos) => Guard.Call(view, pos, static (it, pos) => it.SetPosition(pos));

    public void SetForward(SVector3 forward, bool immediately) =>
        Guard.Call(view, forward, immediately, static (it, forward, immediately) => it.SetForward(forward, immediately));

    public void BeginMove(bool isNormalMove, int speed) =>
        Guard.Call(view, isNormalMove, speed, static (it, isNormalMove, speed) => it.BeginMove(isNormalMove, speed));

    public void SetTargetPosition(SVector3 target, int time) =>
        Guard.Call(view, target, time, static (it, target, time) => it.SetTargetPosition(target, time));

    public void EndMove(bool isNormalMove, SVector3 endPos) =>
        Guard.Call(view, isNormalMove, endPos, static (it, isNormalMove, endPos) => it.EndMove(isNormalMove, endPos));

    public void SetAnimation(string state) => Guard.Call(view, state, static (it, state) => it.SetAnimation(state));

    public void SetParameters(string name, int thousandths) =>
        Guard.Call(view, name, thousandths, static (it, name, thousandths) => it.SetParameters(name, thousandths));

    public void SetVisible(bool shown, bool inGrass) =>
        Guard.Call(view, shown, inGrass, static (it, shown, inGrass) => it.SetVisible(shown, inGrass));

    public void SetAtkRange(int radius, bool shown) =>
        Guard.Call(view, radius, shown, static (it, radius, shown) => it.SetAtkRange(radius, shown));

    public void Update() => Guard.Call(view, static it => it.Update());

    public void Clear() => Guard.Call(view, static it => it.Clear());
}
