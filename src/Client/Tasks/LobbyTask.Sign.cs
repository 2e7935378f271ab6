using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>The picture that tells at a glance what is to be done.</summary>
    public string? Sign => jumpPanel == Deed.WinWithClass ? HeroOf(jumpPanelId.ElementAtOrDefault(1)) : "Img/Dynamic_Stage/task_" + jumpPanel switch
    {
        Deed.Login or Deed.Event => "calendar",
        Deed.Battle => "swords",
        Deed.Win => "trophy",
        Deed.BestPlayer => "crown",
        Deed.HeroDefeated => "skull",
        Deed.TowerDestroyed => "tower",
        Deed.DoubleKill or Deed.TripleKill => "flame",
        Deed.WinOnFirstMap => "leaf",
        Deed.BattleOnSecondMap or Deed.WinOnSecondMap => "cloud",
        Deed.BattleInTeam or Deed.WinInTeam => "team",
        Deed.NewFriend => "friends",
        Deed.Purchase or Deed.GoldSpent => "shop",
        Deed.ChestOpened => "chest",
        Deed.PassTaskClaimed => "pass",
        Deed.BattleWithHero => "hero",
        Deed.BattleWithPet => "pet",
        Deed.CaptureTaken => "flag",
        Deed.HeroLevel => "pouch",
        _ => "swords",
    };

    /// <summary>A class is known by its first hero, or one whom the player has.</summary>
    private static string? HeroOf(int number)
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        return ChooseHeroMgr.FigureOf(heroes.GetHeroCommonSkinID(heroes.showIDList.Find(hero => heroes.GetHeroOccupation(hero) == number)));
    }
}
