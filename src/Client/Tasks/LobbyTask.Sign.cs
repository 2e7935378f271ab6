using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>The picture that tells at a glance what is to be done.</summary>
    public string Sign => "Sign/" + jumpPanel switch
    {
        Deed.Login or Deed.Event => "calendar",
        Deed.Battle => "swords",
        Deed.Win => "trophy",
        Deed.BestPlayer => "crown",
        Deed.HeroDefeated => "skull",
        Deed.TowerDestroyed => "tower",
        Deed.DoubleKill or Deed.TripleKill => "flame",
        Deed.WinOnFirstMap => "leaf",
        Deed.BattleOnSecondMap or Deed.WinOnSecondMap => "sword",
        Deed.BattleInTeam or Deed.WinInTeam => "fist",
        Deed.NewFriend => "friends",
        Deed.Purchase or Deed.GoldSpent => "shop",
        Deed.ChestOpened => "bag",
        Deed.PassTaskClaimed => "pass",
        Deed.WinWithClass => "shield",
        Deed.BattleWithHero => "person",
        Deed.BattleWithPet => "paw",
        Deed.CaptureTaken => "flag",
        Deed.HeroLevel => "up",
        _ => "tasks",
    };
}
