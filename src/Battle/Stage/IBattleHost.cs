using CsMsg;

namespace Valley.Battle;

/// <summary>The program around a battle.</summary>
public interface IBattleHost
{
    int TimeScale { set { } }

    DriveComponent? CreateNetDrive() => null;

    /// <summary>How a battle without a server went, as soon as it is decided.</summary>
    void TakeResult(c2s_info_game_gameOver result) { }

    void BackToHall(bool abnormal) { }
}
