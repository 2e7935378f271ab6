/*
 * Gives each widget the number that UIWidgetAttribute registers as a string and UIWidgetManager
 * uses to find its class and its loaded instance, so two widgets must not share one.
 */
namespace Valley.Interface;

/// <summary>The numbers of all widgets.</summary>
public enum WidgetEnum
{
    SingleSelect = 1,
    GiveName = 2,
    /// <summary>
    /// Popups.Ask and Insist raise this one, with an ok and a cancel; Say and Rejoice raise
    /// SingleSelect.
    /// </summary>
    DoubleSelect = 3,
    Tips = 24,
    HeroInfo = 25,
    Gold = 100,
    BuyItem = 200,
    SkillDes = 300,

    /// <summary>Shown inside of other windows, never alone.</summary>
    KillBroadcast = 400,
    BattleMatching = 501,
    ItemUseOrSale = 600,
    HeroLevelUp = 800,
    PropTips = 900,
    FriendOption = 1000,
    UserInfo = 1100,
    BattleOver = 1200,
    BattleLoad = 1300,
    TeamTips = 1400,
    Announcement = 1500,
    addPersons = 1600,
    Broadcast = 1700,
    ObtainItem = 1800,
    ActivityPic = 1900,
    Push = 2200,
    BattleDetail = 2300,
    Guidance = 2400,
    NetworkStatusBad = 2500,
    NewPlayerGuide = 2600,
    UserAgreement = 2700,
    AntiAddiction = 2800,
    AntiAddictionTip = 2900,
    BattleGuide1 = 3000,
    BattleGuide2 = 3001,
    BattleGuide3 = 3002,
}
