/*
 * Holds the count of draws and whether today's is used, as the server sent them; Draw moves both
 * on, so CanDraw and the badge follow without a new list.
 */
using CsMsg;

namespace Valley.Client;

/// <summary>One draw a day.</summary>
public sealed class ClientDailyLuck(s2c_info_activity_getList.Types.I_info_dailyLuck info) : ClientActivity(info.Base)
{
    public int maxNum { get; } = info.MaxNum;

    /// <summary>Days drawn.</summary>
    public int num { get; private set; } = info.Num;

    private bool IsDrawnToday { get; set; } = info.Get != 0;

    public override int DefaultName => 91500105;

    public override string Icon => "Img/Dynamic_ItemIcon/item_clover";

    public override Windows BadgeWindow => Windows.DailyLuck;

    /// <summary>
    /// True at 5 of 14 with none drawn today, false at 14 of 14.
    /// </summary>
    public bool CanDraw => !IsDrawnToday && num < maxNum;

    public override IEnumerable<(string, int)> Waiting => [("", CanDraw ? 1 : 0)];

    public void Draw() => (num, IsDrawnToday) = (num + 1, true);
}
