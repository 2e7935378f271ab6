using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Seven pieces of a picture, one for each day with a login, and three boxes for those who have enough of them.</summary>
public sealed class ClientSignSevenInfo(s2c_info_activity_getList.Types.I_info_sign7 info) : ClientActivity(info.Base)
{
    public const int sign_count = 7, FirstBox = sign_count + 1;

    /// <summary>Pieces that each box wants.</summary>
    public static readonly int[] sign_box_need_num = [2, 5, 7];

    private int _get = info.Get;

    /// <summary>How many pieces the player has earned so far.</summary>
    public int days { get; } = info.Days;

    /// <summary>Those of the pieces, then those of the boxes.</summary>
    public IReadOnlyList<Ibag> awardList { get; } = info.Award;

    public override int DefaultName => 91500104;

    public override string Icon => "Sign/calendar";

    public override Windows BadgeWindow => Windows.SignSeven;

    public override IEnumerable<(string, int)> Waiting => [("", CanGetReward() || Enumerable.Range(0, sign_box_need_num.Length).Any(CanOpenBox) ? 1 : 0)];

    /// <summary>The one that is marked as today's. Any other can be taken in its place.</summary>
    public int NextPiece => Enumerable.Range(1, sign_count).FirstOrDefault(piece => !IsTaken(piece));

    public int GetReceiveCount() => Enumerable.Range(1, sign_count).Count(IsTaken);

    public bool CanGetReward() => GetReceiveCount() < Math.Min(days, sign_count);

    public bool CanOpenBox(int box) => !IsTaken(FirstBox + box) && GetReceiveCount() >= sign_box_need_num[box];

    /// <param name="number">Pieces from 1, then the boxes.</param>
    public bool IsTaken(int number) => BitTool.GetBit(_get, number) != 0;

    public bool CanTake(int number) => number >= FirstBox ? CanOpenBox(number - FirstBox) : !IsTaken(number) && CanGetReward();

    public void Take(int number) => BitTool.SetBit(ref _get, number, true);
}
