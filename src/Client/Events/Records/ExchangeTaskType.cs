namespace Valley.Client;

/// <summary>What a task of the market asks for. Its text's number follows from it.</summary>
public enum ExchangeTaskType
{
    Sign = 1,
    JoinFB = 2,
    KillFB = 3,
    RechargeGold = 4,
    ConsumeGold = 5,
    ConsumeCoin = 6,
    Team = 7,
    TeamWin = 8,
    UseHero = 9,
    UsePet = 10,
    UseHeroWin = 11,
    UsePetWin = 12,
    OpenBox = 13,
    UpgradeHero = 14,
    UpgradePet = 15,
    UserQuickLanguage = 16,
    Kill = 17,
    LevelUp = 18,
    GetCup = 19,
}
