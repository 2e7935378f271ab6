using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class BadgeTreeTests : EngineTest
{
    private readonly RedPointMgr badges = new();

    [Fact]
    public void A_place_shows_the_sum_of_what_lies_below()
    {
        Node marker = new("marker");
        badges.RegisterRedPoint((Windows)1410, marker);
        badges.RegisterRedPoint((Windows)1410, "One");
        badges.RegisterRedPoint((Windows)1410, "Two");
        badges.SetRedPointNum((Windows)1410, "One", 2);
        badges.SetRedPointNum((Windows)1410, "Two", 3);
        Assert.Equal((5, true), (badges.GetRedPointNum((Windows)1410), marker.Active));
        badges.RemoveRedPoint((Windows)1410, "Two");
        Assert.Equal(2, badges.GetRedPointNum((Windows)1400));
        badges.SubRedPointNum((Windows)1410, "One", 9);
        Assert.Equal((0, false), (badges.GetRedPointNum((Windows)1400), marker.Active));
    }

    [Fact]
    public void A_flag_counts_as_one()
    {
        badges.RegisterRedPoint("Main/Box");
        badges.RegisterRedPoint("Main/Mail");
        badges.SetRedPointNum("Main/Box", true);
        badges.SetRedPointNum("Main/Mail", 4);
        Assert.Equal(5, badges.GetRedPointNum("Main"));
    }
}
