using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>The program around a battle.</summary>
public sealed class BattleHost : IBattleHost
{
    /// <summary>What leads out of a battle; the lobby sets it.</summary>
    public static Action<bool>? Left { get; set; }

    /// <summary>Who wants to know how a battle without a server went.</summary>
    public static Action<c2s_info_game_gameOver>? Decided { get; set; }

    public int TimeScale
    {
        set
        {
            if (value == 0) TimeScaleManager.Instance.DoPause(true);
            else TimeScaleManager.Instance.Reset();
        }
    }

    public DriveComponent CreateNetDrive() => new NetDriveComponent();

    public void TakeResult(c2s_info_game_gameOver result) => Decided?.Invoke(result);

    public void BackToHall(bool abnormal) => Left?.Invoke(abnormal);
}
