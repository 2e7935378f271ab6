/*
 * Hands each camera call to the wrapped camera through Guard, so that an exception of the picture
 * stays out of the battle. Arguments travel as parameters because the static lambdas can capture
 * nothing.
 */
namespace Valley.Battle;

internal sealed class GuardedCamera(IBattleCamera camera) : IBattleCamera
{
    public void SetForward(SVector3 forward) => Guard.Call(camera, forward, static (it, forward) => it.SetForward(forward));

    public void Follow(BaseEntity? unit, SVector3 pos, int moveTime) =>
        Guard.Call(camera, unit, pos, moveTime, static (it, unit, pos, moveTime) => it.Follow(unit, pos, moveTime));

    public void StartRoam() => Guard.Call(camera, static it => it.StartRoam());

    public void StopRoam() => Guard.Call(camera, static it => it.StopRoam());
}
