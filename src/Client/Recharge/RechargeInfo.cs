using Valley.Foundation;

namespace Valley.Client;

/// <summary>A gift for whoever has topped up more than a certain amount. Each can be taken once.</summary>
public sealed class RechargeInfo(Firstrecharge row)
{
    public int id => row.Id;

    public int img => row.ArtResourceid;

    /// <summary>What it is worth, in diamonds.</summary>
    public int price => row.Diamond;

    /// <summary>All that the player has paid has to be more than this.</summary>
    public int money => row.RechargeMoney;

    public int introduce => row.ExplainRelevance;

    public int awards => row.Awards;

    public int num => row.AwardsNum;

    public bool IsReached => Hub.mUserInfo.Charge > money;
}
