/*
 * Applies the server's team pushes to the local team and tells listeners through signals. Where a
 * handler does both, it changes the team, the invitations or the recommendations first, so that
 * listeners find the new state. Other pushes are handed on without touching that state.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class MainSceneMgr
{
    /// <summary>
    /// Values of push.Type in OnTeamUserInfoChange; they decide which fields of the push are read.
    /// </summary>
    private const int Looks = 0, Skin = 1, State = 2, Nickname = 3;

    [Push("网络消息:进入队伍了:")]
    private void OnInTeam(s2c_onInTeam push)
    {
        BDebug.Log($"我的团队码{push.TeamId} 队伍人数{push.Users.Count}", LogType.UI);
        SetTeamInfo(push.TeamId, push.Users);
        TeamJoined.Dispatch();
    }

    [Push("网络消息:有人离开队伍了")]
    private void OutTeam(s2c_onOutTeam push)
    {
        // When the player himself leaves, the team and all seats start afresh; when a mate leaves,
        // only he is removed. MemberLeft goes out in both cases, even for a Uid that is not in the
        // team.
        if (push.Uid == Hub.mUserInfo.Uid)
        {
            teamInfo = new TeamInfo();
            addPersonUIDArr = new int[SeatCount];
        }
        else if (teamInfo.Find(push.Uid) is { } mate) teamInfo.Remove(mate);
        MemberLeft.Dispatch(push.Uid);
    }

    [Push("网络消息:队伍中有新玩家加入")]
    private void OnNewTeamUser(s2c_onNewTeamUser push)
    {
        if (teamInfo.listTeam.Count >= TeamInfo.MostMembers) BDebug.Log("异常", "red", LogType.UI);
        Seat(push.User);
        MateCame.Dispatch();
    }

    /// <summary>
    /// Changes no team data; the player's own team is emptied in OutTeam, when a push there carries
    /// his Uid.
    /// </summary>
    [Push("网络消息:被踢出队伍")]
    private void OnBeKickedFromTeam(s2c_onBeKickedFromTeam _) => KickedOut.Dispatch();

    [Push("网络消息:队伍内玩家信息改变")]
    private void OnTeamUserInfoChange(s2c_onTeamUserInfoChange push)
    {
        // Somebody who is not in the team is passed over without a signal.
        if (teamInfo.Find(push.Uid) is not { } member) return;
        switch (push.Type)
        {
            // A new hero comes with a skin, so both are set together; Skin alone leaves the hero
            // as he is.
            case Looks: (member.heroId, member.skinId) = (push.HeroId, push.SkinId); break;
            case Skin: member.skinId = push.SkinId; break;
            case State: member.state = (TeamInfo.TeamUserState)push.State; break;
            case Nickname: member.name = push.Nickname; break;
        }
        // Sent after the change, and also for a type that matches no case and changed nothing.
        MemberChanged.Dispatch(member);
    }

    [Push("网络消息:收到组队邀请")]
    private void OnGetTeamInvite(s2c_onGetTeamInvite push)
    {
        listTeamInvite.Add(new TeamInfo.TeamInvite(push.TeamId, push.Uid, push.Nickname, push.Score, push.HeadId));
        Invited.Dispatch(push);
    }

    [Push("网络消息:组队邀请被拒绝了")]
    private void OnRefuseTeamInvite(s2c_onRefuseTeamInvite push) => InvitationRefused.Dispatch(push.Uid);

    [Push("网络消息:取消了组队邀请")]
    private void OnCancelTeamInvite(s2c_onCancelTeamInvite push) => InvitationWithdrawn.Dispatch(push.Uid);

    [Push("网络消息:推荐英雄:")]
    private void OnRecommendHero(s2c_onRecommendHero push)
    {
        listRecommend.Add(new TeamInfo.Recommend(push.Uid, push.HeroId));
        HeroRecommended.Dispatch();
    }

    /// <summary>The player's own block has been lifted.</summary>
    [Push]
    private void OnDelTeamInvite(s2c_onDelTeamInvite push) => SetNotTeamInviteList(push.Uid, false);

    [Push("副本改变")]
    private void OnMapChanged(s2c_onMapChanged push) => MapChanged.Dispatch(push.MapId);
}
