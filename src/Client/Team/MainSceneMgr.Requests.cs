/*
 * Sends what the player wants of the team to the gateway, in two ways. Send runs its callback at
 * once, so that callback only means that the request went out. Ask hands a typed reply to its
 * caller, who judges the code, often through RunIf, which drops the callback when ErrCodeMgr
 * doesn't accept the code. Apart from a mate's heroes, the block list and canReceive, no method
 * here changes the manager's own state.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player asks of his team. Most of it is answered by a push to everybody in it.</summary>
public sealed partial class MainSceneMgr
{
    public void SendMsg_CreateTeam(Action? action = null) => Send(new c2s_info_team_createTeam(), "发送创建队伍 ", action);

    public void SendMsg_OutTeam() => Send(new c2s_info_team_leaveTeam(), "发送离开队伍");

    /// <summary>
    /// The reply's code picks the callback: action when it is accepted, failAction otherwise, and
    /// the picked one may be null. The invitation isn't remembered here, so the caller has to call
    /// Await itself.
    /// </summary>
    public void SendMsg_Invite(int uid, Action? action = null, Action? failAction = null) =>
        Ask<s2c_info_team_inviteFriendToTeam>(new c2s_info_team_inviteFriendToTeam { Uid = uid }, "发送邀请玩家 " + uid,
            reply => (ErrCodeMgr.CodeIsTrue(reply.Code) ? action : failAction)?.Invoke());

    /// <summary>
    /// Leaves addPersonUIDArr as it is; StopAwaiting is what frees the seat.
    /// </summary>
    public void SendMsg_CancelInvite(int uid, Action? action = null) =>
        Send(new c2s_info_team_cancelTeamInvite { Uid = uid }, "发送取消邀请 " + uid, action);

    /// <param name="teamId">The code as the player has typed it.</param>
    public void SendMsg_JoinTeam(string teamId, Action? action = null) =>
        Ask<s2c_info_team_joinTeam>(new c2s_info_team_joinTeam { TeamId = teamId.ToUpperInvariant() }, "发送加入团队 " + teamId,
            reply => RunIf(reply.Code, action));

    public void SendMsg_kickTeamUser(int uid) =>
        Ask<s2c_info_team_kickTeamUser>(new c2s_info_team_kickTeamUser { Uid = uid }, "踢 " + uid, reply => RunIf(reply.Code, null));

    public void SendMsg_RefuseTeamInvite(int uid, Action? action = null) =>
        Send(new c2s_info_team_refuseTeamInvite { Uid = uid }, "发送拒绝邀请", action);

    /// <summary>Tells the mates that the player is choosing a hero, or is back.</summary>
    public void SendMsg_InOrOutHeroChoose(bool isIn, Action? action = null) =>
        Send(new c2s_info_team_inOrOutHeroChoose { IsIn = isIn }, "发送选择英雄的状态 ", action);

    public void SendMsg_GameReady(Action? action = null) =>
        Ask<s2c_info_game_ready>(new c2s_info_game_ready(), "发送准备 ", reply => RunIf(reply.Code, action));

    public void SendMsg_CancelReady(Action? action = null) =>
        Ask<s2c_info_game_cancelReady>(new c2s_info_game_cancelReady(), "发送取消准备 ", reply => RunIf(reply.Code, action));

    /// <summary>Which heroes a mate has.</summary>
    public void SendMsg_GetUserHeros(int uid, Action? action = null) =>
        Ask<s2c_info_team_getUserHeros>(new c2s_info_team_getUserHeros { Uid = uid }, "查看推荐 ", reply =>
        {
            // Looked up when the reply comes, not when the request goes out, because the mate may
            // have left or teamInfo may have been replaced in between.
            if (teamInfo.Find(uid) is not { } mate)
            {
                BDebug.Log("id异常房间内没有这个id", "red", LogType.UI);
                return;
            }
            // The list has no setter and is refilled in place; without Clear a second request
            // would add the same heroes again.
            mate.userHeros.Clear();
            mate.userHeros.AddRange(reply.List.Select(hero => new TeamInfo.UserHeros(hero.HeroId, hero.Lv, hero.Exp, hero.SkinId)));
            action?.Invoke();
        });

    public void SendMsg_RecommendHero(int uid, int heroId, Action? action = null) =>
        Send(new c2s_info_team_recommendHero { Uid = uid, HeroId = heroId }, "发送推荐,队友id " + uid, action);

    public void SendMsg_BlackOrNotTeamInvite(int uid, bool isBlack, Action? action = null) =>
        Ask<s2c_info_team_blackOrNotTeamInvite>(new c2s_info_team_blackOrNotTeamInvite { Uid = uid, IsBlack = isBlack },
            "发送屏蔽谁 " + isBlack, reply =>
            {
                if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
                // Taken from the reply, not from the arguments, and stored before the callback,
                // since the friend's row redrawn there reads notTeamInviteList.
                SetNotTeamInviteList(reply.Uid, reply.IsBlack);
                action?.Invoke();
            });

    public void ReqTeamSetCanReceive(bool value)
    {
        // An unchanged value sends nothing, so a window may set its toggle from canReceive without
        // causing a request.
        if (value == canReceive) return;
        Gateway.Send(new c2s_info_team_setIfTeamInvite { IfTeamInvite = value });
        // Set without waiting for an answer.
        canReceive = value;
        if (!value) Popups.Toast(MainSceneConst.NoInvitations, InterfaceSound.Notice);
    }

    private static void RunIf(int code, Action? action)
    {
        if (ErrCodeMgr.CodeIsTrue(code)) action?.Invoke();
    }

    private static void Send(IMessage request, string note, Action? action = null)
    {
        Gateway.Send(request);
        BDebug.Log(note, LogType.UI);
        action?.Invoke();
    }

    private static void Ask<TReply>(IMessage request, string note, Action<TReply> reply) where TReply : IMessage<TReply>, new()
    {
        Gateway.Request(request, reply);
        BDebug.Log(note, LogType.UI);
    }
}
