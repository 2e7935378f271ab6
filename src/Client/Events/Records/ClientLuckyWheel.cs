using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A wheel of prizes, one of them great: it comes at the latest after so many turns.</summary>
public sealed class ClientLuckyWheel(s2c_info_activity_getList.Types.I_info_turnTable info) : ClientActivity(info.Base)
{
    public (Currency Currency, int Num) cost { get; } = ((Currency)(info.Cost?.Type ?? 0), info.Cost?.Num ?? 0);

    /// <summary>For ten turns.</summary>
    public (Currency Currency, int Num) costTen { get; } = ((Currency)(info.Cost10?.Type ?? 0), info.Cost10?.Num ?? 0);

    public IReadOnlyList<Ibag> itemInfoList { get; } = info.Award;

    public bool freeUsed { get; private set; } = info.FreeUsed;

    public int bigAwardIndex { get; } = info.BigAwardIndex;

    public int bigAwardTimes { get; } = info.BigAwardTimes;

    /// <summary>Turns since the last great prize.</summary>
    public int times { get; private set; } = info.Times;

    public override int DefaultName => 91500100;

    public override string Icon => "Sign/star";

    public override IEnumerable<(string, int)> Waiting => [("", freeUsed ? 0 : 1)];

    /// <summary>The free turn is a single one.</summary>
    public void Turn(IReadOnlyList<int> results)
    {
        int big = results.TakeWhile(place => place != bigAwardIndex).Count();
        times = big < results.Count ? 0 : times + results.Count;
        if (results.Count == 1) freeUsed = true;
    }
}
