/*
 * Builds the tables that tie fixed strings to the signals of the hub and of the managers. One
 * overload takes the hub, the other picks a table by the type of the manager; the constructor of
 * LobbyManager calls the latter and keeps the result in Data. So whoever asks a BagMgr's Data for
 * "OnBagChanged" is led to its BagChanged. A signal can be renamed freely as long as its string
 * stays the same to the letter, odd spellings such as "PetChoosed", "OnAccountSing" and
 * "OnChangeLgoinState" included.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The names by which published modules know the events of the lobby: a contract with those that are out there, whatever
/// the game itself calls them.
/// </summary>
internal static class EventNames
{
    /// <summary>
    /// An entry is either a pair of name and signal or a name alone, which is tied to no signal
    /// here. The strings often differ from the signals: "NetStateChange" stands for LinkChanged and
    /// "Broadcast" for Announced, so a search for one does not find the other. Upper and lower case
    /// count too, as in "onMapChanged" beside "OnKicked". Each call builds a new table, so a caller
    /// that needs the same one again has to keep it.
    /// </summary>
    public static NamedSignals Of(UserNetData hub) => new()
    {
        { "UserInfo", hub.PlayerEntered }, "OnNewEquip", "OnNewMail", "OnChat", "OnRankingNet", "OnFriendChange",
        { "OnBattleGameStartTCP", hub.BattleStarted }, "OnAutoFightFinish", "OnUpdateCardRoles", "OnUpdateItems", "OnFragmentChange", "BattleEnd",
        { "NetStateChange", hub.LinkChanged }, { "MoneyChanged", hub.MoneyChanged }, "OnGameOver", { "OnInvestScoreAdd", hub.InvestScoreAdded },
        { "Broadcast", hub.Announced }, "Push", "onNewMap", "onDelMap", "onMapChanged", { "OnKicked", hub.Kicked },
    };

    /// <summary>
    /// Called from the base constructor, when the initializers of the derived manager have run but
    /// the body of its constructor has not. A signal listed here must therefore be set by an
    /// initializer; one set in the body would still be null when it is read. Cases are tried from
    /// top to bottom, so a class derived from a listed one has to stand above it. A manager that is
    /// not listed gets an empty table, not null. Names belong to their manager: "logout" of
    /// SettingMgr and "OnLogout" of MainSceneMgr are different events.
    /// </summary>
    public static NamedSignals Of(LobbyManager manager) => manager switch
    {
        NetManager it => new NamedSignals
        {
            "InHallReconnectStartMatch", { "OutHallReconnectStartMatch", it.MatchResumed }, { "InHallReconnectBattleStart", it.MatchedBattleResumed },
            { "OutHallReconnectBattleStart", it.BattleResumed }, { "ChangeGameNowState", it.StateChanged },
        },
        SettingMgr it => new NamedSignals { { "Changelanguage", it.LanguageChanged }, { "logout", it.LogoutChosen } },
        BattleMatchingMgr it => new NamedSignals
        {
            { "OnStartMatch", it.SearchBegun }, { "OnUpdateMatchUserNum", it.PlayersFound }, { "OnCancelMatch", it.SearchEnded },
        },
        BattleOverMgr it => new NamedSignals
        {
            "StartLoadScene", { "OnPlayAgainReadyOrNot", it.PlayAgainAnswered }, { "OnPlayAgainTimeStart", it.PlayAgainAsked },
        },
        DungeonMgr it => new NamedSignals { { "Dungeon", it.MapsChanged } },
        BagMgr it => new NamedSignals { { "OnBagChanged", it.BagChanged } },
        CommonObtainItemMgr it => new NamedSignals { { "OnWaitOver", it.WaitOver } },
        StoreMgr it => new NamedSignals { { "OnShopRefresh", it.GoodsChanged } },
        RechargeMgr it => new NamedSignals { { "RechargeMgr", it.GiftsChanged } },
        ChooseHeroMgr it => new NamedSignals
        {
            { "OnChangeHero", it.HeroChosen }, { "OnGetHero", it.HeroGained }, { "OnGetHeroSkin", it.SkinGained }, { "OnGetTowerSkin", it.TowerSkinGained },
            { "OnHeroLevelUp", it.LevelRaised }, { "OnChangeHeroSkin", it.SkinChosen }, { "OnChangeTowerSkin", it.TowerSkinChosen },
            { "OnGetHeroFragment", it.FragmentsGained }, { "OnGetVoice", it.VoiceGained }, { "OnGetFace", it.EmoteGained },
            { "OnHeroTimeLimitChanged", it.HeroTrialChanged }, { "OnSkinTimeLimitUpdate", it.SkinTrialChanged },
        },
        PetSelectUiMgr it => new NamedSignals { { "PetChoosed", it.PetsChanged }, { "PetSkinChoosed", it.SkinsChanged } },
        ActivityMgr it => new NamedSignals { { "OnExchangeTaskChanged", it.MarketTasksChanged } },
        TaskMgr it => new NamedSignals { { "TaskUpDateNow", it.TasksChanged } },
        ZhanLingMgr it => new NamedSignals
        {
            { "OnMinerExpChanged", it.LevelChanged }, { "OnMinerTaskChanged", it.TasksChanged }, { "OnMinerTaskDailyRefresh", it.DayTasksRenewed },
            { "OnMinerTaskWeeklyRefresh", it.WeekTasksRenewed },
        },
        CupRewardMgr it => new NamedSignals { { "OnUnlockSkill", it.SkillsUnlocked } },
        MainSceneMgr it => new NamedSignals
        {
            { "OnCancelTeamInvite", it.InvitationWithdrawn }, { "OnRefuseTeamInvite", it.InvitationRefused }, { "OnGetTeamInvite", it.Invited },
            { "OnTeamUserInfoChange", it.MemberChanged }, { "OnBeKickedFromTeam", it.KickedOut }, { "OnNewTeamUser", it.MateCame },
            { "OutTeam", it.MemberLeft }, { "OnInTeam", it.TeamJoined }, { "OnRecommendHero", it.HeroRecommended }, { "OnUserDataBack", it.TeamRenewed },
            { "animMove", it.EntranceWanted }, { "OpenMain", it.MainSceneOpened }, { "CloseMain", it.MainSceneClosed }, { "OnMapChange", it.MapChanged },
            { "OnRoleIDCardSet", it.GuestTimeOver }, { "OnUpdateAntiTime", it.NameRegistered }, { "OnInvite", it.SeatOffered }, { "OnLogout", it.PlayerLeft },
        },
        FriendMgr it => new NamedSignals
        {
            { "OnFriendInfoChange", it.FriendChanged }, { "OnFriendOnline", it.FriendCame }, { "OnFriendOffline", it.FriendLeft },
            { "OnAddFriend", it.FriendAdded }, { "OnDelFriend", it.FriendRemoved }, { "OnSearchFriend", it.PlayerFound },
            { "OnUpdateFriendList", it.FriendsChanged }, { "OnUpdateFriendRequest", it.RequestsChanged },
            { "OnUpdateFriendRecommend", it.RecommendedChanged },
        },
        MailMgr it => new NamedSignals { { "MailInfo", it.MailsChanged }, { "NewMailInfo", it.MailCame } },
        PersonalDateMgr it => new NamedSignals
        {
            { "ChangeHeadFrame", it.LooksChanged }, { "OnTrophyChanged", it.TrophiesChanged }, { "ChangeName", it.NameChanged },
        },
        OtherLoginMgr it => new NamedSignals
        {
            { "OnChangeLgoinState", it.PageChanged }, "OnRegisterAccountInfo", "OnAccountValidation", "OnAccountSing",
            { "OnAccountLogin", it.AccountAccepted, true }, { "OnNotice", it.NoticesCame },
        },
        AnnouncementMgr it => new NamedSignals { { "NewImg", it.PicturesChanged } },
        AntiAddictionMgr it => new NamedSignals { { "OnAntiAddiction", it.PlayBegun }, { "OnSetPlayerNotPlay", it.PlayEnded } },
        NewPlayerGuideMgr it => new NamedSignals { { "OpenNewPlayerGuide", it.GuideBegun } },
        _ => [],
    };
}
