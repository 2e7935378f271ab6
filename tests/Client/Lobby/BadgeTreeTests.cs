/*
 * Checks that badge numbers add up along the tree, whether a place is given as a window, a window
 * with a name or a path, and that a marker is visible only while its sum is above zero.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class BadgeTreeTests : EngineTest
{
    private readonly RedPointMgr _badges = new();

    [Fact]
    public void A_place_shows_the_sum_of_what_lies_below()
    {
        Node marker = new("marker");
        _badges.RegisterRedPoint((Windows)1410, marker);
        _badges.RegisterRedPoint(((Windows)1410, "One"));
        _badges.RegisterRedPoint(((Windows)1410, "Two"));
        _badges.SetRedPointNum(((Windows)1410, "One"), 2);
        _badges.SetRedPointNum(((Windows)1410, "Two"), 3);
        Assert.Equal((5, true), (_badges.GetRedPointNum((Windows)1410), marker.Active));
        _badges.RemoveRedPoint(((Windows)1410, "Two"));
        // 1410 counts towards 1400, so the 2 that is left shows there as well.
        Assert.Equal(2, _badges.GetRedPointNum((Windows)1400));
        // Taking 9 from 2 stops at 0 and does not go negative, which also hides the marker.
        _badges.SubRedPointNum(((Windows)1410, "One"), 9);
        Assert.Equal((0, false), (_badges.GetRedPointNum((Windows)1400), marker.Active));
    }

    [Fact]
    public void A_flag_counts_as_one()
    {
        _badges.RegisterRedPoint("Main/Box");
        _badges.RegisterRedPoint("Main/Mail");
        // True stands for 1, so with four mails the parent shows 5.
        _badges.SetRedPointNum("Main/Box", true);
        _badges.SetRedPointNum("Main/Mail", 4);
        Assert.Equal(5, _badges.GetRedPointNum("Main"));
    }
}
