/*
 * Plays the server's part for the team of a made-up player: Fill puts three members into the login
 * data, and Answer turns a request's route into a ready reply. The routes in Answer match the
 * requests that MainSceneMgr makes through Ask, so a new one of that kind needs its own case here;
 * any other route gets null.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;
using State = CsMsg.teamUser.Types.E_teamUserState;

namespace Valley.Client;

/// <summary>The team of the made-up player. He leads it.</summary>
public sealed class SampleTeam : ISamplePlayer
{
    public const string Code = "EMRLD7";

    public static readonly teamUser Left = new() { Uid = 2001, Nickname = "铁壁阿诚", HeroId = 1006, SkinId = 601, State = State.Ready };
    public static readonly teamUser Right = new() { Uid = 2002, Nickname = "南风", HeroId = 1002, SkinId = 201, State = State.HeroChoose };

    public void Fill(s2c_connector_main_enter entry)
    {
        roleInfo role = entry.Role;
        role.IfTeamInvite = true;
        role.TeamId = Code;
        // Added first because the first member of listTeam leads. Left and Right follow in the
        // order in which TeamInfo.Seat fills the left and the right seat.
        role.TeamUsers.Add(new teamUser { Uid = SamplePlayer.Uid, Nickname = "星落之刃Zoë", HeroId = 1003, SkinId = 301 });
        role.TeamUsers.Add([Left, Right]);
    }

    public object? SubjectOf(WidgetEnum widget) => widget == WidgetEnum.TeamTips
        ? new UIWidget_TeamTips.TeamTipsType(1, AnalysisInTranslate.GetTableInTranslate(MainSceneConst.Unblock))
        : null;

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.game.ready" => new s2c_info_game_ready(),
        "info.game.cancelReady" => new s2c_info_game_cancelReady(),
        "info.team.inviteFriendToTeam" => new s2c_info_team_inviteFriendToTeam(),
        "info.team.joinTeam" => new s2c_info_team_joinTeam(),
        "info.team.kickTeamUser" => new s2c_info_team_kickTeamUser(),
        "info.team.getUserHeros" => new s2c_info_team_getUserHeros { List = { Hero(1001, 101), Hero(1002, 201), Hero(1004, 401), Hero(1006, 601) } },
        "info.team.blackOrNotTeamInvite" => Block(c2s_info_team_blackOrNotTeamInvite.Parser.ParseFrom(request)),
        _ => null,
    };

    private static s2c_info_team_getUserHeros.Types.IteamUserHero Hero(int hero, int skin) => new() { HeroId = hero, SkinId = skin, Lv = 4 };

    /// <summary>
    /// Echoes the request because MainSceneMgr stores the uid and the flag from the reply; an empty
    /// reply would name uid 0.
    /// </summary>
    private static s2c_info_team_blackOrNotTeamInvite Block(c2s_info_team_blackOrNotTeamInvite asked) => new() { Uid = asked.Uid, IsBlack = asked.IsBlack };
}
