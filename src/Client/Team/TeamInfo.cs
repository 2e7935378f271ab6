using CsMsg;

namespace Valley.Client;

/// <summary>The team as it sits in the lobby: the player in the middle, a mate at either side.</summary>
public sealed class TeamInfo(string teamId = "")
{
    public const int MostMembers = 3;

    /// <summary>The numbers are those of the gateway.</summary>
    public enum TeamUserState
    {
        none = 0,
        offline = 1,
        heroChoose = 2,
        ready = 3,
        match = 4,
        game = 5,
    }

    /// <summary>The code by which others join; empty outside of a team.</summary>
    public string teamId { get; } = teamId;

    public TeamItem? p_m { get; private set; }

    public TeamItem? p_0 { get; private set; }

    public TeamItem? p_2 { get; private set; }

    /// <summary>As they came; the first one leads.</summary>
    public List<TeamItem> listTeam { get; } = new(MostMembers);

    public bool isInTeam => teamId.Length > 0;

    /// <summary>The player leads others. Alone he leads nobody.</summary>
    public bool isMyHouse => isInTeam && listTeam.Count > 1 && listTeam[0] == p_m;

    public bool IdInTeam(int uid) => isInTeam && Find(uid) is not null;

    public TeamItem? Find(int uid) => listTeam.Find(member => member.uid == uid);

    /// <summary>Nobody for a seat that is free.</summary>
    public TeamItem? InSeat(int seat) => seat switch
    {
        MainSceneMgr.LeftSeat => p_0,
        MainSceneMgr.OwnSeat => p_m,
        _ => p_2,
    };

    public bool Leads(TeamItem member) => listTeam.Count > 0 && listTeam[0] == member;

    /// <summary>False when every seat is taken.</summary>
    public bool Seat(TeamItem member, bool isPlayer)
    {
        if (isPlayer) p_m = member;
        else if (p_0 is null) p_0 = member;
        else if (p_2 is null) p_2 = member;
        else return false;
        listTeam.Add(member);
        return true;
    }

    public void Remove(TeamItem mate)
    {
        listTeam.Remove(mate);
        if (p_0 == mate) p_0 = null;
        if (p_2 == mate) p_2 = null;
    }

    public sealed class TeamItem(teamUser user)
    {
        public int uid { get; } = user.Uid;

        public string name { get; set; } = user.Nickname;

        public int heroId { get; set; } = user.HeroId;

        public int skinId { get; set; } = user.SkinId;

        public TeamUserState state { get; set; } = (TeamUserState)user.State;

        /// <summary>Empty until somebody wants to recommend him one.</summary>
        public List<UserHeros> userHeros { get; } = [];
    }

    public sealed record UserHeros(int heroId, int lv, int exp, int skinId);

    public sealed record TeamInvite(string teamId, int uid, string nickname, int score, int headId);

    /// <param name="uid">Who recommends.</param>
    public sealed record Recommend(int uid, int heroid);
}
