/*
 * Checks friends, requests and recommendations as the client keeps them. Pushes run as if they
 * came from the server, and requests go through Gateway.Link, whose test server notes in Asked
 * what it was asked. A test can thus tell both what the lists hold and whether a request was sent
 * at all.
 */
using CsMsg;
using Valley.Client;
using Change = CsMsg.s2c_onFriendInfoChange.Types.E_friendInfoChange;

namespace Valley.Tests.Client;

public sealed class FriendTests : LobbyTest
{
    private const int Friend = 2003;

    private static FriendMgr Friends => Hub.FriendMgr;

    [Theory]
    [InlineData(0, 2, "left")]
    [InlineData(2, 1, "came")]
    [InlineData(1, 2, null)]
    public void A_change_of_presence_is_told(int before, int after, string? told)
    {
        // Sets the state before the change. The listeners are added only afterwards, so they hear
        // nothing of this first push.
        Hub.Pushes.Run(new s2c_onFriendInfoChange { Uid = Friend, Type = Change.Time1, Time = before });
        List<string> heard = [];
        Friends.FriendCame.AddListener(() => heard.Add("came"));
        Friends.FriendLeft.AddListener(() => heard.Add("left"));
        Hub.Pushes.Run(new s2c_onFriendInfoChange { Uid = Friend, Type = Change.Time1, Time = after });
        Assert.Equal(told is null ? [] : [told], heard);
    }

    [Fact]
    public void Requests_are_counted_before_anybody_opens_the_window()
    {
        Assert.Equal(2, Hub.redPointMgr.GetRedPointNum(Windows.Friend));
        // Refusing one of the two requests must lower the badge without the window ever being
        // opened.
        Friends.ReqRefuseFriend(Friends.GetFriendRequestList()[0].uid);
        Assert.Equal(1, Hub.redPointMgr.GetRedPointNum(Windows.Friend));
    }

    [Fact]
    public void A_sixth_recommendation_takes_the_place_of_the_latest()
    {
        s2c_onNewRecommendFriends push = new();
        foreach (int uid in (int[])[1, 2, 3, 4, 5, 6, 6, 7]) push.Friends.Add(new friendInfo { Uid = uid });
        Hub.Pushes.Run(push);
        // The newest stands first and five are kept. After five pushes the list is 5, 4, 3, 2, 1;
        // then 6 takes the place of 5, the second 6 changes nothing, and 7 takes the place of 6.
        Assert.Equal([7, 4, 3, 2, 1], Friends.GetRecommendList().Select(player => player.uid));
    }

    [Fact]
    public void Recommendations_that_got_lost_with_the_line_are_asked_for_again()
    {
        DelayedGateway line = new(Server);
        Gateway.Link = line;
        Friends.RecommendOnce();
        // The first request is lost before it is answered, so it must not count as done.
        line.Break();
        Gateway.Link = Server;
        // The first visit asks again and the second finds the answer there, which is why the
        // server notes one request.
        for (int visit = 0; visit < 2; visit++) Friends.RecommendOnce();
        Assert.Single(Server.Asked, "info.friend.getRecommendFriends");
        Assert.NotEmpty(Friends.GetRecommendList());
    }

    [Fact]
    public void Somebody_who_is_accepted_moves_from_the_requests_to_the_friends()
    {
        int asking = Friends.GetFriendRequestList()[0].uid;
        Hub.Pushes.Run(new s2c_onAddFriend { Friend = new friendInfo { Uid = asking } });
        Assert.True(Friends.IsMyFriendByUID(asking));
        Assert.DoesNotContain(Friends.GetFriendRequestList(), player => player.uid == asking);
        // A reset must empty the list of friends, including the one just added.
        Hub.ResetData();
        Assert.Empty(Friends.GetFriendList());
    }

    [Fact]
    public void Ones_own_code_is_not_searched()
    {
        Friends.ReqSearchFriend("k7m2qx9");
        Assert.DoesNotContain("info.friend.searchFriend", Server.Asked);
        // Another code does reach the server, which shows that the first was held back by the
        // client.
        Friends.ReqSearchFriend("Abc99");
        Assert.Contains("info.friend.searchFriend", Server.Asked);
    }

    /// <summary>
    /// The cases stand at the edges of the units. Less than a minute is told as one minute;
    /// otherwise parts are dropped, so 3599 seconds are 59 minutes and 86399 are 23 hours. From
    /// 604800 seconds, seven full days, the text says only "more than 7 days".
    /// </summary>
    [Theory]
    [InlineData(59, "离线1分钟")]
    [InlineData(3599, "离线59分钟")]
    [InlineData(86399, "离线23小时")]
    [InlineData(604799, "离线6天")]
    [InlineData(604800, "离线超过7天")]
    public void Absence_is_told_in_the_largest_unit(int seconds, string words) => Assert.Equal(words, Subwindow_FriendList.OfflineText(seconds));
}
