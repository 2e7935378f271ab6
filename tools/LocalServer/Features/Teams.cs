/*
 * Keeps the teams by their code and moves players in and out of them. Enter and Remove are the two
 * ways in and out: they keep Player.Team, Team.Members and Team.States in step and tell team and
 * friends. The handlers check first and then call one of these, or pass a message on to another
 * player. SetState, TellLooks and TellName report changes to the whole team, and OnTick clears
 * teams that everyone has left behind.
 */
using CsMsg;
using Google.Protobuf;
using static CsMsg.teamUser.Types;

namespace Valley.Servers;

internal sealed class Teams(World world) : Feature(world)
{
    /// <summary>
    /// I, O, 0 and 1 are missing, as they are easily mixed up. The letters are all capitals, which
    /// Join relies on when it raises the case of a typed code.
    /// </summary>
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int CodeLength = 6;
    /// <summary>
    /// Values for Type in s2c_onTeamUserInfoChange, which says what part of the member has changed.
    /// </summary>
    private const int Looks = 0, State = 2, Name = 3;

    /// <summary>Seconds. Whoever has only lost his line finds his team again.</summary>
    private const int PatienceForLine = 300;

    private readonly Dictionary<string, Team> _teams = [];

    public static IEnumerable<teamUser> UsersOf(Team team) => team.Members.Select(member => Describe(team, member));

    /// <summary>
    /// The team is not returned because Enter pushes it to the player. Whoever has a team already
    /// keeps it and hears nothing.
    /// </summary>
    public void Create(Player player, c2s_info_team_createTeam request) => TeamOf(player);

    public void Leave(Player player, c2s_info_team_leaveTeam request) => Remove(player);

    public s2c_info_team_joinTeam Join(Player player, c2s_info_team_joinTeam request)
    {
        Refusal.If(player.Team is not null, Code.InTeamAlready);
        Team team = _teams.GetValueOrDefault(request.TeamId.ToUpperInvariant()) ?? throw new Refusal(Code.NoSuchTeam);
        Refusal.If(team.Members.Count >= Team.MostMembers, Code.TeamFull);
        // One member in matching or in a room is enough to close the team to newcomers.
        Refusal.If(IsBusy(player) || team.Members.Exists(IsBusy), Code.PlayerBusy);
        Enter(player, team);
        return new s2c_info_team_joinTeam();
    }

    public s2c_info_team_kickTeamUser Kick(Player player, c2s_info_team_kickTeamUser request)
    {
        Player other = MateOf(player, request.Uid);
        Refusal.If(player.Team!.Leader != player, Code.OnlyLeader);
        // MateOf finds the player himself too, so a leader who names himself has to be turned away
        // here.
        Refusal.If(other == player, Code.NotPossible);
        other.Push(new s2c_onBeKickedFromTeam());
        Remove(other);
        return new s2c_info_team_kickTeamUser();
    }

    public s2c_info_team_inviteFriendToTeam Invite(Player player, c2s_info_team_inviteFriendToTeam request)
    {
        Player friend = World.Players.Get(request.Uid);
        Refusal.If(!friend.IsOnline || IsBusy(friend), Code.PlayerBusy);
        Refusal.If(friend.Team is not null, Code.InTeamAlready);
        Refusal.If(!friend.Role.IfTeamInvite || friend.Role.TeamInviteBlack.Contains(player.Uid), Code.TakesNoInvitations);
        // TeamOf may found a team, so it comes after the checks on the friend: a refused
        // invitation leaves no new team behind.
        Team team = TeamOf(player);
        Refusal.If(team.Members.Count >= Team.MostMembers, Code.TeamFull);
        friend.Push(new s2c_onGetTeamInvite { TeamId = team.Id, Uid = player.Uid, Nickname = player.Role.Nickname, Score = player.Role.Score, HeadId = player.Role.HeadInfo.HeadId });
        return new s2c_info_team_inviteFriendToTeam { Uid = friend.Uid };
    }

    /// <summary>
    /// Nothing is stored about invitations here, so this only passes the answer on; an unknown uid
    /// is ignored.
    /// </summary>
    public void Refuse(Player player, c2s_info_team_refuseTeamInvite request) => World.Players.Find(request.Uid)?.Push(new s2c_onRefuseTeamInvite { Uid = player.Uid });

    public void Cancel(Player player, c2s_info_team_cancelTeamInvite request) => World.Players.Find(request.Uid)?.Push(new s2c_onCancelTeamInvite { Uid = player.Uid });

    public s2c_info_team_blackOrNotTeamInvite Block(Player player, c2s_info_team_blackOrNotTeamInvite request)
    {
        int other = World.Players.Get(request.Uid).Uid;
        // Removing first keeps a player from standing in the list twice when he is blocked again.
        player.Role.TeamInviteBlack.Remove(other);
        if (request.IsBlack) player.Role.TeamInviteBlack.Add(other);
        return new s2c_info_team_blackOrNotTeamInvite { Uid = other, IsBlack = request.IsBlack };
    }

    public void TakeInvitations(Player player, c2s_info_team_setIfTeamInvite request) => player.Role.IfTeamInvite = request.IfTeamInvite;

    public s2c_info_team_getUserHeros ListHeroes(Player player, c2s_info_team_getUserHeros request)
    {
        Player mate = MateOf(player, request.Uid);
        return new s2c_info_team_getUserHeros
        {
            List = { mate.Role.Heros.Select(hero => new s2c_info_team_getUserHeros.Types.IteamUserHero { HeroId = hero.HeroId, Lv = hero.Lv, Exp = hero.Exp, SkinId = hero.SkinId }) },
        };
    }

    public void Recommend(Player player, c2s_info_team_recommendHero request) =>
        MateOf(player, request.Uid).Push(new s2c_onRecommendHero { Uid = player.Uid, HeroId = request.HeroId });

    /// <summary>Whoever is ready or fights already stays so.</summary>
    public void ShowChoosing(Player player, c2s_info_team_inOrOutHeroChoose request)
    {
        // Only the change between None and HeroChoose is allowed, each from the other; in any
        // other state the request does nothing.
        E_teamUserState from = request.IsIn ? E_teamUserState.None : E_teamUserState.HeroChoose;
        if (player.Team is { } team && team.States[player] == from) SetState(player, request.IsIn ? E_teamUserState.HeroChoose : E_teamUserState.None);
    }

    public void SetState(Player player, E_teamUserState state)
    {
        // Players without a team are passed over, so OnLeave can call this for anyone.
        if (player.Team is not { } team) return;
        team.States[player] = state;
        Tell(team, new s2c_onTeamUserInfoChange { Uid = player.Uid, Type = State, State = state });
    }

    public void TellLooks(Player player)
    {
        if (player.Team is not { } team) return;
        teamUser user = Describe(team, player);
        Tell(team, new s2c_onTeamUserInfoChange { Uid = player.Uid, Type = Looks, HeroId = user.HeroId, SkinId = user.SkinId });
    }

    public void TellName(Player player)
    {
        if (player.Team is { } team) Tell(team, new s2c_onTeamUserInfoChange { Uid = player.Uid, Type = Name, Nickname = player.Role.Nickname });
    }

    public override void OnEnter(Player player)
    {
        // The state from before the loss is not restored: a member who was ready comes back as
        // None and has to get ready again.
        if (player.Team is { } team && team.States[player] == E_teamUserState.Offline) SetState(player, E_teamUserState.None);
    }

    public override void OnLeave(Player player) => SetState(player, E_teamUserState.Offline);

    public override void OnTick()
    {
        // Both loops run over copies, because Remove takes members out of the team and, with the
        // last one, the team out of _teams.
        foreach (Team team in _teams.Values.Where(IsForgotten).ToArray())
            foreach (Player member in team.Members.ToArray()) Remove(member);
    }

    /// <summary>
    /// All members must be offline for more than 300 seconds. One who is online, or left a minute
    /// ago, keeps the team for the others.
    /// </summary>
    private bool IsForgotten(Team team) => team.Members.TrueForAll(member => !member.IsOnline && Now - member.Account.LastSeen > PatienceForLine);

    private static bool IsBusy(Player player) => player.Matching is not null || player.Room is not null;

    private static void Tell(Team team, IMessage message)
    {
        foreach (Player member in team.Members) member.Push(message);
    }

    /// <summary>
    /// Needs an entry in States for the player, and his chosen hero must be among those he owns.
    /// </summary>
    private static teamUser Describe(Team team, Player player) => new()
    {
        Uid = player.Uid, HeroId = player.Role.HeroId, SkinId = Heroes.Find(player, player.Role.HeroId)!.SkinId, State = team.States[player], Nickname = player.Role.Nickname,
    };

    private static Player MateOf(Player player, int uid) => player.Team?.Members.Find(member => member.Uid == uid) ?? throw new Refusal(Code.NoSuchPlayer);

    private Team TeamOf(Player player)
    {
        if (player.Team is { } known) return known;
        Refusal.If(IsBusy(player), Code.PlayerBusy);
        Team team = new(new string(World.Chance.GetItems<char>(Letters, CodeLength)));
        _teams[team.Id] = team;
        Enter(player, team);
        return team;
    }

    private void Enter(Player player, Team team)
    {
        player.Team = team;
        // The state must be there before Describe reads it.
        team.States[player] = E_teamUserState.None;
        s2c_onNewTeamUser news = new() { User = Describe(team, player) };
        // Told before he is added, so the newcomer gets no news about himself but the whole list
        // below, which has to include him.
        Tell(team, news);
        // In a new team this makes him the leader, whom the comparison of maps below needs.
        team.Members.Add(player);
        player.Push(new s2c_onInTeam { TeamId = team.Id, Users = { UsersOf(team) } });
        // A team fights where its leader wants to.
        if (player.Role.MapId != team.Leader.Role.MapId) Matching.SetMap(player, team.Leader.Role.MapId);
        TellFriends(player);
    }

    private void Remove(Player player)
    {
        if (player.Team is not { } team) return;
        World.Matching.Cancel(player);
        // Told before he is taken out, so the one who leaves hears it too.
        Tell(team, new s2c_onOutTeam { Uid = player.Uid });
        // Members stay in order of arrival, so when the leader goes, the next one moves to the
        // front and leads.
        team.Members.Remove(player);
        team.States.Remove(player);
        player.Team = null;
        if (team.Members.Count == 0) _teams.Remove(team.Id);
        // Only now is Player.Team null, and friends get an empty id instead of the old one.
        TellFriends(player);
    }

    private void TellFriends(Player player) =>
        World.Friends.Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.TeamId1, TeamId = player.Team?.Id ?? "" });
}
