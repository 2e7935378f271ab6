using Valley.Battle;

namespace Valley.Client;

/// <summary>The program around a battle.</summary>
public sealed class BattleHost : IBattleHost
{
    /// <summary>What leads out of a battle; the lobby sets it.</summary>
    public static Action<bool>? Left { get; set; }

    public int TimeScale
    {
        set
        {
            if (value == 0) TimeScaleManager.Instance.DoPause(true);
            else TimeScaleManager.Instance.Reset();
        }
    }

    public DriveComponent CreateNetDrive() => new NetDriveComponent();

    public void BackToHall(bool abnormal) => Left?.Invoke(abnormal);
}
