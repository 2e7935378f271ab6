namespace Valley.Battle;

/// <summary>The program around a battle.</summary>
public interface IBattleHost
{
    int TimeScale { set; }

    DriveComponent? CreateNetDrive();

    void BackToHall(bool abnormal);
}
