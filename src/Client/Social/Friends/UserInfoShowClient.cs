/*
 * Wraps the server's answer about a player and reads the values from it on demand. If the answer
 * has no win info, an empty message takes its place, so the plain numbers read 0 instead of
 * failing on null. Brawl and boss figures are picked by their position in a list through
 * WinRecord.
 */
using System.Globalization;
using CsMsg;

namespace Valley.Client;

/// <summary>What a player shows of himself to others.</summary>
public sealed partial class UserInfoShowClient(s2c_info_main_getUserInfoShow card)
{
    private readonly roleInfo.Types.IroleWinInfo _winInfo = card.WinInfo ?? new roleInfo.Types.IroleWinInfo();

    public int uid => card.Uid;

    public string uidCode => card.UidCode;

    public string nickname => card.Nickname;

    public int headID => card.HeadId;

    public int frameID => card.FrameId;

    public int maxScore => _winInfo.MaxScore;

    public int mvp => _winInfo.Mvp;

    public int kill2 => _winInfo.Kill2;

    public int kill3 => _winInfo.Kill3;

    public int BrawlWins => WinRecord.At(_winInfo.MapLuan, 0);

    public int BossWins => WinRecord.At(_winInfo.Boss, 0);

    public int BossDamage => WinRecord.At(_winInfo.Boss, 1);

    public string GetMapMainRate() => Rate(_winInfo.MapMain);

    public string GetMapPKRate() => Rate(_winInfo.MapPk);

    /// <summary>
    /// A record without games shows the text in withoutGames; otherwise a rate of 62.5 becomes
    /// "62.50%", with a point in every culture.
    /// </summary>
    private static string Rate(IReadOnlyList<int> record, string withoutGames = "100%") => WinRecord.Games(record) == 0
        ? withoutGames
        : WinRecord.Rate(record).ToString("0.00", CultureInfo.InvariantCulture) + "%";
}
