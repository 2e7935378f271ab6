/*
 * Wraps the program around the battle, so that its exceptions are held by Guard rather than thrown
 * into the simulation.
 */
using CsMsg;

namespace Valley.Battle;

internal sealed class GuardedHost(IBattleHost host) : IBattleHost
{
    public int TimeScale
    {
        set => Guard.Call(host, value, static (it, scale) => it.TimeScale = scale);
    }

    /// <summary>
    /// Guard.Ask wants an argument, so an ignored 0 is passed. The fallback null equals the
    /// interface's own default answer.
    /// </summary>
    public DriveComponent? CreateNetDrive() => Guard.Ask(host, 0, static (it, _) => it.CreateNetDrive(), null);

    public void TakeResult(c2s_info_game_gameOver result) => Guard.Call(host, result, static (it, result) => it.TakeResult(result));

    public void BackToHall(bool abnormal) => Guard.Call(host, abnormal, static (it, abnormal) => it.BackToHall(abnormal));
}
