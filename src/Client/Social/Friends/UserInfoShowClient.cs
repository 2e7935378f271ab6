using System.Globalization;
using CsMsg;

namespace Valley.Client;

/// <summary>What a player shows of himself to others.</summary>
public sealed class UserInfoShowClient(s2c_info_main_getUserInfoShow card)
{
    private readonly roleInfo.Types.IroleWinInfo winInfo = card.WinInfo ?? new roleInfo.Types.IroleWinInfo();

    public int uid => card.Uid;

    public string uidCode => card.UidCode;

    public string nickname => card.Nickname;

    public int headID => card.HeadId;

    public int frameID => card.FrameId;

    public int maxScore => winInfo.MaxScore;

    public int mvp => winInfo.Mvp;

    public int kill2 => winInfo.Kill2;

    public int kill3 => winInfo.Kill3;

    public int BrawlWins => WinRecord.At(winInfo.MapLuan, 0);

    public int BossWins => WinRecord.At(winInfo.Boss, 0);

    public int BossDamage => WinRecord.At(winInfo.Boss, 1);

    public string GetMapMainRate() => Rate(winInfo.MapMain);

    public string GetMapPKRate() => Rate(winInfo.MapPk);

    public string GetMapLuanRate() => Rate(winInfo.MapLuan, withoutGames: "0%");

    private static string Rate(IReadOnlyList<int> record, string withoutGames = "100%") => WinRecord.Games(record) == 0
        ? withoutGames
        : WinRecord.Rate(record).ToString("0.00", CultureInfo.InvariantCulture) + "%";
}
