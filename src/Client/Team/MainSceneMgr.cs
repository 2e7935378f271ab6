using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The player's team, who has been invited to its free seats, and what others have asked him. It also carries the news
/// of the main scene to those who wait for it.
/// </summary>
public sealed partial class MainSceneMgr : LobbyManager
{
    public const int LeftSeat = 0, OwnSeat = 1, RightSeat = 2, SeatCount = 3;

    /// <summary>In a list of invitees: nobody.</summary>
    public const int Nobody = 0;

    public const string heroItemPath = "Windows/MainScene/Item_hero";

    public TeamInfo teamInfo { get; private set; } = new();

    /// <summary>Not shown yet, the oldest first.</summary>
    public List<TeamInfo.TeamInvite> listTeamInvite { get; } = [];

    /// <summary>Not shown yet, the oldest first.</summary>
    public List<TeamInfo.Recommend> listRecommend { get; } = [];

    /// <summary>The skins that stand in the seats.</summary>
    public int[] heroSkinIDArr { get; private set; } = new int[SeatCount];

    /// <summary>Who has been invited to a seat and has not answered yet.</summary>
    public int[] addPersonUIDArr { get; private set; } = new int[SeatCount];

    public string[] addPersonNameArr { get; private set; } = ["", "", ""];

    /// <summary>Those who may not invite the player any more.</summary>
    public List<int> notTeamInviteList { get; private set; } = [];

    /// <summary>Whether the player takes invitations at all.</summary>
    public bool canReceive { get; private set; }

    public override void ResetData()
    {
        addPersonUIDArr = new int[SeatCount];
        addPersonNameArr = ["", "", ""];
        heroSkinIDArr = new int[SeatCount];
        notTeamInviteList = [];
        // What somebody asked the player who leaves is none of the next one's business.
        listTeamInvite.Clear();
        listRecommend.Clear();
        PlayerLeft.Dispatch();
    }

    public void SetNotTeamInviteList(int uid, bool isBlack)
    {
        notTeamInviteList.Remove(uid);
        if (isBlack) notTeamInviteList.Add(uid);
    }

    /// <summary>Remembers whom the player waits for.</summary>
    public void Await(int seat, int uid, string name)
    {
        (addPersonUIDArr[seat], addPersonNameArr[seat]) = (uid, name);
        SeatOffered.Dispatch();
    }

    /// <summary>The seat that is free again, or -1 when he was invited to none.</summary>
    public int StopAwaiting(int uid)
    {
        int seat = Array.IndexOf(addPersonUIDArr, uid);
        if (seat >= 0) addPersonUIDArr[seat] = Nobody;
        return seat;
    }

    /// <summary>Shows whom the player can ask into his team.</summary>
    /// <param name="index">-1 takes the first free seat.</param>
    public void OpenInviteWin(int index)
    {
        if (teamInfo is { p_0: not null, p_2: not null })
        {
            BDebug.Log("位置已经满了", LogType.UI);
            return;
        }
        if (index < 0) index = teamInfo.p_0 is null ? LeftSeat : RightSeat;
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.addPersons)?.Show(new AddPersonInfo(index));
    }

    /// <summary>Everything is told anew, also after a lost link.</summary>
    public override void Enter(s2c_connector_main_enter entry)
    {
        SetTeamInfo(entry.Role.TeamId, entry.Role.TeamUsers);
        notTeamInviteList = [.. entry.Role.TeamInviteBlack.Distinct()];
        canReceive = entry.Role.IfTeamInvite;
        TeamRenewed.Dispatch();
    }

    private void SetTeamInfo(string teamId, IEnumerable<teamUser> users)
    {
        teamInfo = new TeamInfo(teamId);
        foreach (teamUser user in users) Seat(user);
    }

    private void Seat(teamUser user)
    {
        bool isPlayer = user.Uid == Hub.mUserInfo.Uid;
        if (teamInfo.Seat(new TeamInfo.TeamItem(user), isPlayer) && !isPlayer) StopAwaiting(user.Uid);
    }
}

public sealed partial class UserNetData
{
    public MainSceneMgr MainSceneMgr => Get<MainSceneMgr>();
}
