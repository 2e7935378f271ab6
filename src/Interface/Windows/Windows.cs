namespace Valley.Interface;

/// <summary>The numbers of all windows. Some belong to pages of other windows: they only carry badges.</summary>
public enum Windows
{
    OtherLogin = 200,
    Logo = 300,

    /// <summary>Its class comes with a code module.</summary>
    RoleCreate = 400,
    Main = 500,
    Setting = 600,
    PetSelectUi = 700,
    PersonalDate = 800,
    CombatLog = 810,
    ZhanLing = 900,
    Mail = 1000,
    Task = 1200,
    Ranking = 1300,
    HeroList = 1400,
    ChooseHero = 1410,
    CommonActivity = 1600,
    ResidentActivity = 1610,
    SignSeven = 1611,
    DailyLuck = 1612,
    Deposit = 1613,
    Recharge = 1614,
    TuJian = 1700,
    Bag = 1800,
    Store = 1900,
    Friend = 2000,
    GMPanel = 2100,
    Dungeon = 2200,
    NoviceGuide = 2210,
    CupReward = 2400,
}
