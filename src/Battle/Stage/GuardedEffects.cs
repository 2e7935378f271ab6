/*
 * Wraps the effects so that an exception thrown while showing, moving or hiding one does not reach
 * the battle.
 */
namespace Valley.Battle;

internal sealed class GuardedEffects(IBattleEffects effects) : IBattleEffects
{
    /// <summary>
    /// An in parameter cannot be captured by a lambda, so the place is copied into a tuple. The
    /// fallback 0 is not negative, so it does not read as a missing resource.
    /// </summary>
    public int Show(int resourceId, in EffectPlace place, int time) => Guard.Ask(
        effects, (resourceId, place, time), static (it, args) => it.Show(args.resourceId, args.place, args.time), 0);

    public void Move(int effect, in EffectPlace target, int speed) =>
        Guard.Call(effects, effect, target, speed, static (it, effect, target, speed) => it.Move(effect, target, speed));

    public void Hide(int effect, int time = 0) =>
        Guard.Call(effects, effect, time, static (it, effect, time) => it.Hide(effect, time));
}
