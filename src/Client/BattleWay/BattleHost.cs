using CsMsg;
using Valley.Battle;
using Valley.BattleView;

namespace Valley.Client;

/// <summary>The program around a battle.</summary>
public sealed class BattleHost : IBattleHost
{
    /// <summary>Nobody for a battle scene that was started on its own.</summary>
    private static BattleWay? Way => GameDataManager.Inst.UserData?.battleWay;

    public int TimeScale
    {
        set => TimeScaleManager.Instance.DoPause(value == 0);
    }

    public DriveComponent CreateNetDrive() => new NetDriveComponent();

    public void TakeResult(c2s_info_game_gameOver result) => Way?.TakeResult(result);

    public void BackToHall(bool abnormal)
    {
        if (abnormal) Way?.BreakOff();
        else Way?.Leave(isAbnormal: false);
    }
}
