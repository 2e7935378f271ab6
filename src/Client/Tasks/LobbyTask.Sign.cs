using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>The picture that tells at a glance what is to be done.</summary>
    public string Sign => FigureOfHero() ?? "Img/Dynamic_Stage/task_" + jumpPanel switch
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
        Deed.BattleWithPet => "pet",
        Deed.CaptureTaken => "flag",
        Deed.HeroLevel => "pouch",
        _ => "swords",
    };

    /// <summary>Him as whom one is to play. A class is known by its first hero, or one whom the player has.</summary>
    private string? FigureOfHero()
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        int wanted = jumpPanelId.ElementAtOrDefault(1), hero = jumpPanel switch
        {
            Deed.BattleWithHero => wanted,
            Deed.WinWithClass => heroes.showIDList.Find(one => heroes.GetHeroOccupation(one) == wanted),
            _ => 0,
        };
        return ChooseHeroMgr.FigureOf(heroes.GetHeroCommonSkinID(hero));
    }
}
