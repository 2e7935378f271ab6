namespace Valley.Servers;

/// <summary>What tasks count. The numbers are the kinds of the task tables.</summary>
internal enum Deed
{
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

/// <summary>Tells everything that rewards deeds what a player has done.</summary>
internal sealed class Deeds(World world) : Feature(world)
{
    /// <param name="subject">The class, hero or pet with which it was done.</param>
    public void Count(Player player, Deed deed, int times = 1, int subject = 0)
    {
        if (times <= 0) return;
        player.IsChanged = true;
        World.Tasks.Count(player, deed, times, subject);
        World.Pass.Count(player, deed, times, subject);
        World.Activities.Count(player, deed, times);
    }

    public override void OnNewDay(Player player, bool isNewWeek) => Count(player, Deed.Login);
}
