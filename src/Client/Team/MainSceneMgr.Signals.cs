using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the team and the main scene tell.</summary>
public sealed partial class MainSceneMgr
{
    /// <summary>The player is in a team, alone or with others.</summary>
    public LobbySignal TeamJoined { get; } = new();

    /// <summary>Everything has come anew with a login, or after a lost link.</summary>
    public LobbySignal TeamRenewed { get; } = new();

    public LobbySignal MateCame { get; } = new();

    /// <summary>Somebody, perhaps the player himself.</summary>
    public LobbySignal<int> MemberLeft { get; } = new();

    public LobbySignal<TeamInfo.TeamItem> MemberChanged { get; } = new();

    public LobbySignal KickedOut { get; } = new();

    /// <summary>The player waits for somebody whom he has invited.</summary>
    public LobbySignal SeatOffered { get; } = new();

    /// <summary>Tells who doesn't want to come.</summary>
    public LobbySignal<int> InvitationRefused { get; } = new();

    public LobbySignal<s2c_onGetTeamInvite> Invited { get; } = new();

    /// <summary>Tells who no longer waits for the player.</summary>
    public LobbySignal<int> InvitationWithdrawn { get; } = new();

    public LobbySignal HeroRecommended { get; } = new();

    public LobbySignal<int> MapChanged { get; } = new();

    public LobbySignal PlayerLeft { get; } = new();

    public LobbySignal MainSceneOpened { get; } = new();

    public LobbySignal MainSceneClosed { get; } = new();

    /// <summary>The buttons of the main scene are to come in once more.</summary>
    public LobbySignal EntranceWanted { get; } = new();

    /// <summary>Without a registered name the player may not go on.</summary>
    public LobbySignal GuestTimeOver { get; } = new();

    /// <summary>A guest has become a player without a limit.</summary>
    public LobbySignal NameRegistered { get; } = new();
}
