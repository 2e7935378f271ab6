namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>The picture that tells at a glance what is to be done.</summary>
    public string Sign => "Sign/" + jumpPanel switch
    {
        ETaskKind.Login or ETaskKind.Event => "calendar",
        ETaskKind.Battle => "swords",
        ETaskKind.Win => "trophy",
        ETaskKind.BestPlayer => "crown",
        ETaskKind.HeroDefeated => "skull",
        ETaskKind.TowerDestroyed => "tower",
        ETaskKind.DoubleKill or ETaskKind.TripleKill => "flame",
        ETaskKind.WinOnFirstMap => "leaf",
        ETaskKind.BattleOnSecondMap or ETaskKind.WinOnSecondMap => "sword",
        ETaskKind.BattleInTeam or ETaskKind.WinInTeam or ETaskKind.NewFriend => "friends",
        ETaskKind.Purchase or ETaskKind.GoldSpent => "shop",
        ETaskKind.ChestOpened => "bag",
        ETaskKind.PassTaskClaimed => "pass",
        ETaskKind.WinWithClass => "shield",
        ETaskKind.BattleWithHero => "person",
        ETaskKind.BattleWithPet => "paw",
        ETaskKind.CaptureTaken => "flag",
        ETaskKind.HeroLevel => "up",
        _ => "tasks",
    };
}
