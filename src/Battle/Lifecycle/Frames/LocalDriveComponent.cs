/*
 * Drives an offline battle: Init sends operations to the local frame server, and OnFrameEnd moves
 * that server's clock on. ReqGameEnd hands over the result at once and starts a countdown, at
 * whose end OnFrameUpdate unloads the game.
 */
using CsMsg;

namespace Valley.Battle;

/// <summary>Drives a battle without a server.</summary>
public sealed class LocalDriveComponent : DriveComponent
{
    /// <summary>
    /// In microseconds, like the frame times: half a second.
    /// </summary>
    private const int UnloadDelay = 500_000;

    private int _unloadIn;

    public override void Init() => InputSys.instance.SetMsgExecute(new LocalMsgExecute());

    public override void QuitBattleScene() => Stage.Host.BackToHall(abnormal: false);

    public override void OnFrameUpdate(int microseconds)
    {
        if (_unloadIn <= 0) return;
        _unloadIn -= microseconds;
        if (_unloadIn <= 0) MobaGameSys.instance.UnLoadGame();
    }

    public override void OnFrameEnd(int microseconds) => LocalNetSys.instance.OnFrameUpdate(microseconds);

    public override void ReqGameEnd()
    {
        // A further call during the countdown neither restarts it nor reports twice.
        if (_unloadIn > 0) return;
        _unloadIn = UnloadDelay;
        c2s_info_game_gameOver result = new();
        GameOverReport.Fill(result);
        Stage.Host.TakeResult(result);
    }
}
