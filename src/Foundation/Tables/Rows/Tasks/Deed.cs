namespace Valley.Foundation;

/// <summary>What a player does and tasks count: the numbers stand in the tables of tasks.</summary>
public enum Deed
{
    None = -1,
    Login = 1,
    Battle = 2,
    Win = 3,
    BestPlayer = 4,
    HeroDefeated = 5,
    TowerDestroyed = 6,
    DoubleKill = 7,
    WinOnFirstMap = 8,
    BattleOnSecondMap = 9,
    BattleInTeam = 10,
    Event = 11,
    WinInTeam = 12,
    Purchase = 13,
    ChestOpened = 14,
    NewFriend = 15,
    GoldSpent = 16,
    PassTaskClaimed = 18,
    WinWithClass = 19,
    BattleWithHero = 20,
    BattleWithPet = 21,
    CaptureTaken = 22,
    WinOnSecondMap = 23,
    TripleKill = 24,
    HeroLevel = 25,
}
