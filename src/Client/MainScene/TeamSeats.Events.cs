/*
 * Turns the team manager's events into redrawn seats and into four questions: leave, kick,
 * recommended hero and invitation. Invitations and recommendations wait in the manager's lists,
 * and one of each kind is taken out and shown at a time. An answer closes its question before it
 * runs, so it can call the same method again for the next entry. InitQuestions has to come before
 * ListenToTeam, because the handlers use the questions.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What happens in the team, and what it asks the player.</summary>
public sealed partial class TeamSeats
{
    private TeamQuestion _leaveQuestion = null!, _kickQuestion = null!, _recommendQuestion = null!;
    private InvitationQuestion _inviteQuestion = null!;
    /// <summary>
    /// Uid of the mate whom the kick question was last about; CloseOutdatedQuestions looks it up to
    /// see whether he is still in the team.
    /// </summary>
    private int _mateToKick;

    private void InitQuestions()
    {
        _leaveQuestion = new TeamQuestion(Question("tips_out"));
        _kickQuestion = new TeamQuestion(Question("tips_kick"));
        _recommendQuestion = new TeamQuestion(Question("tips_recommend"));
        _inviteQuestion = new InvitationQuestion(Question("tips_invite"));
    }

    private Node Question(string name) => Transform.Need("TeamMessage/" + name);

    private void ListenToTeam()
    {
        Team.TeamJoined.AddListener(Refresh);
        Team.MateCame.AddListener(Refresh);
        Team.SeatOffered.AddListener(ShowMates);
        Team.MemberLeft.AddListener(uid =>
        {
            // The manager's own StopAwaiting is enough here, since the Refresh after it draws the
            // seats anyway.
            Team.StopAwaiting(uid);
            Refresh();
        });
        Team.MemberChanged.AddListener(Follow);
        Team.KickedOut.AddListener(() => Popups.Say(MainSceneConst.Kicked));
        Team.InvitationRefused.AddListener(uid =>
        {
            StopAwaiting(uid);
            Popups.Say(MainSceneConst.Refused);
        });
        Team.InvitationWithdrawn.AddListener(Withdraw);
        Team.Invited.AddListener(ShowInvitation);
        Team.HeroRecommended.AddListener(ShowRecommendation);
        Team.PlayerLeft.AddListener(() => CloseAll([_leaveQuestion, _kickQuestion, _recommendQuestion, _inviteQuestion]));
    }

    private static void CloseAll(TeamQuestion[] questions)
    {
        foreach (TeamQuestion question in questions) question.Close();
    }

    private void Follow(TeamInfo.TeamItem member)
    {
        // Members are told apart by reference: p_0 sits left, and one who is neither p_m nor p_0
        // is drawn right.
        if (member == Team.teamInfo.p_m) ShowSelf();
        else (member == Team.teamInfo.p_0 ? _left : _right).Follow(member);
    }

    /// <summary>
    /// Null keeps the words the window already has.
    /// </summary>
    private void AskToLeave() => _leaveQuestion.Ask(null, Team.SendMsg_OutTeam);

    private void AskToKick(TeamInfo.TeamItem mate)
    {
        _mateToKick = mate.uid;
        _kickQuestion.Ask(
            $"{AnalysisInTranslate.GetTableInTranslate(MainSceneConst.KickQuestion)}<color=#87FF95>{Markup.Escape(mate.name)}</color>?",
            () => Team.SendMsg_kickTeamUser(mate.uid));
    }

    /// <summary>Nobody has to decide any more about a team that he is not in, or about a mate who has gone.</summary>
    private void CloseOutdatedQuestions()
    {
        if (!Team.teamInfo.isInTeam) CloseAll([_leaveQuestion, _kickQuestion, _recommendQuestion]);
        else if (!Team.teamInfo.IdInTeam(_mateToKick)) _kickQuestion.Close();
    }

    /// <summary>Whoever invited the player has thought better of it.</summary>
    private void Withdraw(int uid)
    {
        BDebug.Log("对方取消了邀请", LogType.UI);
        StopAwaiting(uid);
        // Removed even when another inviter's question is open, so this one is not asked later.
        Team.listTeamInvite.RemoveAll(invitation => invitation.uid == uid);
        if (!_inviteQuestion.IsShown || _inviteQuestion.inviteUID != uid) return;
        // Closed first, because ShowInvitation returns at once while the question is shown.
        _inviteQuestion.Close();
        ShowInvitation();
    }

    private void ShowInvitation()
    {
        if (_inviteQuestion.IsShown || !Team.canReceive || Team.teamInfo.isInTeam || Team.listTeamInvite is not [var invitation, ..]) return;
        // Taken off the list before it is asked, so accepting refuses just the others and a
        // refusal goes on to the next.
        Team.listTeamInvite.RemoveAt(0);
        _inviteQuestion.Ask(invitation,
            block: isBlocked => Team.SendMsg_BlackOrNotTeamInvite(invitation.uid, isBlocked),
            yes: () =>
            {
                Team.SendMsg_JoinTeam(invitation.teamId);
                foreach (TeamInfo.TeamInvite other in Team.listTeamInvite) Team.SendMsg_RefuseTeamInvite(other.uid);
                Team.listTeamInvite.Clear();
            },
            no: () =>
            {
                Team.SendMsg_RefuseTeamInvite(invitation.uid);
                ShowInvitation();
            });
    }

    private void ShowRecommendation()
    {
        if (_recommendQuestion.IsShown || !Team.teamInfo.isInTeam || Team.listRecommend is not [var recommended, ..]) return;
        Team.listRecommend.RemoveAt(0);
        if (Team.teamInfo.Find(recommended.uid) is not { } mate)
        {
            BDebug.Log("房间不存在这个id" + recommended.uid, "red", LogType.UI);
            // Every such call has taken one entry off the list, so the search for a recommendation
            // from somebody still in the team ends at the latest with the empty list.
            ShowRecommendation();
            return;
        }
        _recommendQuestion.Transform.Need<Image>("txt_Content/img_Hero").Sprite = ChooseHeroMgr.HeroPicture(recommended.heroid);
        _recommendQuestion.Ask(AnalysisInTranslate.GetTableInTranslate2(MainSceneConst.RecommendedBy, [Markup.Escape(mate.name)]),
            yes: () =>
            {
                Hub.ChooseHeroData.ReqSelectHero(recommended.heroid);
                ShowRecommendation();
            },
            no: ShowRecommendation);
    }
}
