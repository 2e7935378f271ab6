/*
 * Checks the profile and ranking data without a window. Server news arrives through Hub.Pushes or
 * as the answer to a request, and the tests read the result from personalDateMgr, RankingMgr,
 * redPointMgr and mUserInfo.
 */
using CsMsg;
using Valley.Client;
using Kind = CsMsg.s2c_onGetHeadInfoRes.Types.E_headInfo;

namespace Valley.Tests.Client;

public sealed class ProfileTests : LobbyTest
{
    private static PersonalDateMgr Profile => Hub.personalDateMgr;

    [Fact]
    public void Something_new_comes_before_all_that_is_locked_and_has_a_badge_until_it_was_seen()
    {
        int locked = Profile.Head.InOrder.Find(id => !Profile.Head.IsUnlocked(id));
        int before = Hub.redPointMgr.GetRedPointNum("PersonalDate/head");
        Hub.Pushes.Run(new s2c_onGetHeadInfoRes { Type = Kind.HeadId, Id = locked });
        Assert.Equal(before + 1, Hub.redPointMgr.GetRedPointNum("PersonalDate/head"));
        // The unlocked ids must open the list in their own order, so the id just granted has moved
        // ahead of the locked ones.
        Assert.Equal(Profile.personalDateInfo.unlockHead, Profile.Head.InOrder.Take(Profile.personalDateInfo.unlockHead.Count));
        Profile.Head.New.MarkSeen(locked);
        Assert.Equal(before, Hub.redPointMgr.GetRedPointNum("PersonalDate/head"));
    }

    [Fact]
    public void A_name_that_is_given_twice_before_the_answer_is_taken_once()
    {
        DelayedGateway line = new(Server);
        Gateway.Link = line;
        int taken = 0;
        // Both requests are made before an answer is let through, yet the callback may count only
        // once.
        for (int press = 0; press < 2; press++) Profile.SendMsg_ChangedName("Anna", () => taken++);
        line.LetThrough();
        Assert.Equal((1, "Anna"), (taken, Hub.mUserInfo.Nickname));
    }

    [Fact]
    public void Lists_of_the_server_may_be_too_short()
    {
        // Little is filled in here: the single 3 gives a mapWin of 100, and the numbers that were
        // not sent read as 0.
        Hub.Pushes.Run(new s2c_onWinInfo { Score = 7, WinInfo = new roleInfo.Types.IroleWinInfo { MapMain = { 3 } } });
        Assert.Equal((7, 100f, 0, 0), (Profile.personalDateInfo.seasonTrophy, Profile.personalDateInfo.mapWin, Profile.personalDateInfo.soloNumber, Profile.personalDateInfo.harmInBoss));
    }

    [Fact]
    public void The_ranking_of_friends_has_its_own_numbers_and_is_asked_for_once_in_half_a_minute()
    {
        Hub.RankingMgr.SendMsg_GetTrophy(null);
        TrophyDateInfo ranking = Hub.RankingMgr.s_Trophy!;
        Assert.Equal(Enumerable.Range(1, ranking.friendTrophyDates.Count), ranking.friendTrophyDates.Select(row => row.rankingNum));
        // The same player is fourth in the whole ranking and second among friends, so the two
        // lists need separate numbers.
        Assert.Equal((4, 2), (ranking.my.rankingNum, ranking.friendTrophyDates.Find(row => row.uid == SamplePlayer.Uid)!.rankingNum));
        int asked = Server.Asked.Count;
        // The second call follows at once, inside the waiting time, and must send nothing.
        Hub.RankingMgr.SendMsg_GetTrophy(null);
        Assert.Equal(asked, Server.Asked.Count);
    }
}
