/*
 * Forwards what the battle tells a pet's model to the wrapped view, one Guard.Call per method, and
 * keeps no state besides that view. The interface's methods have empty default bodies, so one that
 * is added there and not forwarded here compiles but silently does nothing.
 */
namespace Valley.Battle;

internal sealed class GuardedPetView(IPetView view) : IPetView
{
    public void SetMaster(PetAvatar pet, HeroEntity hero) =>
        Guard.Call(view, pet, hero, static (it, pet, hero) => it.SetMaster(pet, hero));

    public void SetSpeed(int speed) => Guard.Call(view, speed, static (it, speed) => it.SetSpeed(speed));

    public void SetPos(SVector3 pos, SVector3 forward) =>
        Guard.Call(view, pos, forward, static (it, pos, forward) => it.SetPos(pos, forward));

    public void SetAnimation(string state) => Guard.Call(view, state, static (it, state) => it.SetAnimation(state));

    public void StandStill(int time) => Guard.Call(view, time, static (it, time) => it.StandStill(time));

    public void SetVisible(bool shown, bool inGrass) =>
        Guard.Call(view, shown, inGrass, static (it, shown, inGrass) => it.SetVisible(shown, inGrass));

    public void Clear() => Guard.Call(view, static it => it.Clear());
}
