using CsMsg;

namespace Valley.Client;

/// <summary>An offer: so many of these for so many of those, so many times.</summary>
public sealed class ExchangeInfo(int id, int timeLimit, IReadOnlyList<Ibag> costList, IReadOnlyList<Ibag> getList, int time)
{
    public int exchangeID { get; } = id;

    public int timeLimit { get; } = timeLimit;

    public IReadOnlyList<Ibag> costList { get; } = costList;

    public IReadOnlyList<Ibag> getList { get; } = getList;

    /// <summary>How often the player has made it.</summary>
    public int time { get; set; } = time;

    public bool IsLeft => time < timeLimit;

    public bool CanPay => costList.All(cost => Hub.BagMgr.GetItemNumByID(cost.Id) >= cost.Num);

    public bool CanExchange => IsLeft && CanPay;
}
