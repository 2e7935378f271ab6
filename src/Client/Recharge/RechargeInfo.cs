using Valley.Foundation;

namespace Valley.Client;

/// <summary>A gift for whoever has topped up more than a certain amount. Each can be taken once.</summary>
public sealed class RechargeInfo(Firstrecharge row)
{
    public int id => row.Id;

    public int img => row.ArtResourceid;

    /// <summary>What it is worth, in diamonds.</summary>
    public int price => row.Diamond;

    /// <summary>What the player has to have paid more than; see <see cref="RechargeMgr.IsReached"/>.</summary>
    public int money => row.RechargeMoney;

    public int introduce => row.ExplainRelevance;

    public int awards => row.Awards;

    public int num => row.AwardsNum;
}
