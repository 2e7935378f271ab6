using CsMsg;

namespace Valley.Client;

/// <summary>The player's profile.</summary>
public sealed class PersonalDateInfo
{
    private roleInfo.Types.IroleWinInfo _win = new();

    /// <summary>The code by which others find the player, with its "#".</summary>
    public string accounts { get; init; } = "";

    /// <summary>The most trophies ever.</summary>
    public int trophy => _win.MaxScore;

    public int seasonTrophy { get; private set; }

    public int maxScore { get; private set; }

    public int mapNumber => WinRecord.Games(_win.MapMain);

    public int soloNumber => WinRecord.Games(_win.MapPk);

    /// <summary>Percent, in fights of three against three.</summary>
    public float mapWin => WinRecord.Rate(_win.MapMain);

    /// <summary>Percent.</summary>
    public float soloWinRate => WinRecord.Rate(_win.MapPk);

    public int mvp => _win.Mvp;

    public int twoKill => _win.Kill2;

    public int threeKill => _win.Kill3;

    /// <summary>How many brawls were won.</summary>
    public int MapWin => WinRecord.At(_win.MapLuan, 0);

    /// <summary>How many bosses were beaten.</summary>
    public int scrimmageWin => WinRecord.At(_win.Boss, 0);

    public int harmInBoss => WinRecord.At(_win.Boss, 1);

    public List<int> unlockHead { get; init; } = [];

    public List<int> unlockFrame { get; init; } = [];

    public List<int> unlockBroadcast { get; init; } = [];

    public int headAt { get; set; }

    public int frameAt { get; set; }

    public int broadcastAt { get; set; }

    public void Take(int score, int maxScore, roleInfo.Types.IroleWinInfo? winInfo)
    {
        (seasonTrophy, this.maxScore) = (score, maxScore);
        _win = winInfo ?? new roleInfo.Types.IroleWinInfo();
    }
}
