/*
 * Checks how MainSceneMgr keeps the team: who sits where, who leads, who is awaited and what a
 * change touches. The team arrives by push, and later pushes add, remove or alter members. p_0 and
 * p_2 are the seats to the left and right of the player, while listTeam holds the seated members
 * and himself in the server's order.
 */
using CsMsg;
using Valley.Client;
using State = CsMsg.teamUser.Types.E_teamUserState;

namespace Valley.Tests.Client;

public sealed class TeamTests : LobbyTest
{
    private const int Self = SamplePlayer.Uid, Anna = 1, Bert = 2, Cleo = 3;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    /// <summary>
    /// Mates fill the left seat, then the right. In the first case Cleo finds both taken and is
    /// left out of listTeam as well. The first user leads, but a player alone in his team does not
    /// count as leader.
    /// </summary>
    [Theory]
    [InlineData(new[] { Anna, Self, Bert, Cleo }, Anna, Bert, false)]
    [InlineData(new[] { Self, Bert }, Bert, null, true)]
    [InlineData(new[] { Self }, null, null, false)]
    public void Mates_take_the_seats_as_they_come(int[] users, int? left, int? right, bool isLeader)
    {
        Enter(users);
        Assert.Equal((left, right), (Team.teamInfo.p_0?.uid, Team.teamInfo.p_2?.uid));
        Assert.Equal(users.Where(uid => uid == Self || uid == left || uid == right), Team.teamInfo.listTeam.Select(member => member.uid));
        Assert.Equal(isLeader, Team.teamInfo.isMyHouse);
    }

    [Fact]
    public void When_the_leader_leaves_the_next_one_leads()
    {
        Enter(Anna, Self, Bert);
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = Anna });
        // With Anna gone the player is first in the order and leads. Her seat is free again, and
        // Cleo gets it.
        Assert.True(Team.teamInfo.isMyHouse);
        Hub.Pushes.Run(new s2c_onNewTeamUser { User = new teamUser { Uid = Cleo } });
        Assert.Equal(Cleo, Team.teamInfo.p_0!.uid);
        // The player's own id in this push ends the whole team, not just one seat.
        Hub.Pushes.Run(new s2c_onOutTeam { Uid = Self });
        Assert.False(Team.teamInfo.isInTeam);
        Assert.Empty(Team.teamInfo.listTeam);
    }

    [Fact]
    public void Whoever_comes_is_no_longer_awaited()
    {
        Enter(Self);
        // Bert is awaited before he joins; his arrival must strike him off.
        Team.Await(MainSceneMgr.RightSeat, Bert, "Bert");
        Hub.Pushes.Run(new s2c_onNewTeamUser { User = new teamUser { Uid = Bert } });
        Assert.DoesNotContain(Bert, Team.addPersonUIDArr);
    }

    /// <summary>
    /// The push fills in all the fields, and its type decides which count: 0 hero and skin, 1 skin,
    /// 2 state, 3 name. With type 1 the hero stays 5 although the push says 7.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 70, State.None, "Bert")]
    [InlineData(1, 5, 70, State.None, "Bert")]
    [InlineData(2, 5, 50, State.Ready, "Bert")]
    [InlineData(3, 5, 50, State.None, "Berta")]
    public void A_mate_changes_only_what_the_news_is_about(int type, int hero, int skin, State state, string name)
    {
        Hub.Pushes.Run(new s2c_onInTeam { TeamId = "A", Users = { new teamUser { Uid = Bert, HeroId = 5, SkinId = 50, Nickname = "Bert" } } });
        Hub.Pushes.Run(new s2c_onTeamUserInfoChange { Uid = Bert, Type = type, HeroId = 7, SkinId = 70, State = State.Ready, Nickname = "Berta" });
        TeamInfo.TeamItem mate = Team.teamInfo.Find(Bert)!;
        Assert.Equal((hero, skin, (int)state, name), (mate.heroId, mate.skinId, (int)mate.state, mate.name));
    }

    [Fact]
    public void Invitations_are_switched_off_only_once()
    {
        // Invitations are on from the start, so switching them on sends nothing. Of the two calls
        // that switch them off, the first alone is sent.
        Team.ReqTeamSetCanReceive(true);
        Assert.DoesNotContain("info.team.setIfTeamInvite", Server.Asked);
        Team.ReqTeamSetCanReceive(false);
        Team.ReqTeamSetCanReceive(false);
        Assert.Single(Server.Asked, "info.team.setIfTeamInvite");
    }

    private static void Enter(params int[] users)
    {
        s2c_onInTeam push = new() { TeamId = "ABC" };
        push.Users.Add(users.Select(uid => new teamUser { Uid = uid }));
        Hub.Pushes.Run(push);
    }
}
