using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Gold that the player puts in once; it comes back as diamonds while he gathers points.</summary>
public sealed class ClientDeposit(s2c_info_activity_getList.Types.I_info_investDiamond info) : ClientActivity(info.Base)
{
    private const int NotInvested = -1;

    private int _myGet = info.MyGet;

    /// <summary>Gold.</summary>
    public int cost { get; } = info.Cost;

    /// <summary>The points and diamonds of each return. The first one comes at once.</summary>
    public IReadOnlyList<(int Score, int Diamonds)> Returns { get; } =
        [(0, info.Get), .. info.GetArr.Select(row => (row.Score, row.Num))];

    public int myScore { get; set; } = info.MyScore;

    public bool HasInvested => myScore != NotInvested;

    /// <summary>The player has looked at the offer; that is enough of reminding him.</summary>
    public bool WasSeen { get; set; }

    public override int DefaultName => 91500106;

    public override string Icon => "Img/Dynamic_ItemIcon/change_item_currency_jewel_01";

    public override Windows BadgeWindow => Windows.Deposit;

    public override IEnumerable<(string, int)> Waiting => [("CanReward", CanGetReward() ? 1 : 0), ("NotInvest", HasInvested || WasSeen || !MayInvest || Hub.mUserInfo.Gold < cost ? 0 : 1)];

    /// <summary>It is for those who have topped up before.</summary>
    public static bool MayInvest => Hub.mUserInfo.Charge > 0;

    public bool CanGetReward() => Enumerable.Range(0, Returns.Count).Any(CanTake);

    public bool IsTaken(int row) => BitTool.GetBit(_myGet, row) != 0;

    public bool CanTake(int row) => HasInvested && !IsTaken(row) && myScore >= Returns[row].Score;

    public void Take(int row) => BitTool.SetBit(ref _myGet, row, true);

    public void TakeAll(int taken) => _myGet = taken;

    /// <summary>Where the bar ends: at what waits, else at the next return.</summary>
    public int Goal => CanGetReward() ? Returns.Where((_, row) => CanTake(row)).Max(row => row.Score) : Returns.FirstOrDefault(row => row.Score > Math.Max(0, myScore), Returns[^1]).Score;

    /// <summary>How far the points have come from the last return to the next one; full while something waits.</summary>
    public float Progress()
    {
        if (CanGetReward()) return 1;
        int before = Returns.Where(row => row.Score <= myScore).Select(row => row.Score).DefaultIfEmpty().Max();
        int next = Returns.Where(row => row.Score > myScore).Select(row => row.Score).DefaultIfEmpty().Min();
        return next > before && HasInvested ? (float)(myScore - before) / (next - before) : 0;
    }
}
