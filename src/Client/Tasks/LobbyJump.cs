using Valley.Foundation;

namespace Valley.Client;

/// <summary>Places in the lobby where a player can do what a task asks for.</summary>
public enum EJump { None, Maps, Store, Team, Heroes, Hero, Pets, Friends, Events, Pass }

public static class LobbyJump
{
    private const int AnyHero = -1, FreeSeat = -1;

    /// <param name="isOfPass">The tasks of the day and those of the battle pass each have their own places.</param>
    public static EJump PlaceOf(LobbyTask task, bool isOfPass) => task.jumpPanel switch
    {
        Deed.Purchase or Deed.ChestOpened or Deed.GoldSpent => EJump.Store,
        Deed.NewFriend => EJump.Friends,
        _ => isOfPass ? PlaceOfPass(task) : PlaceOfDay(task.jumpPanel),
    };

    /// <summary>Opens the place and closes the window that sends the player there.</summary>
    /// <param name="task">What sends him there, if it is for one hero: it knows which one.</param>
    /// <returns>False when there is nowhere to go: the player stays where he is.</returns>
    public static bool Go(EJump place, Windows from, LobbyTask? task = null)
    {
        if (WindowOf(place) is not { } window)
        {
            BDebug.Log("错误的跳转类型或者未约定", "red", LogType.UI);
            return false;
        }
        UIManager.Inst.CloseWindow(from);
        switch (place)
        {
            case EJump.Store: Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.None); break;
            case EJump.Heroes: Hub.ChooseHeroData.OpenHeroListUI(AnyHero); break;
            case EJump.Hero when task is { jumpPanelId: [_, var hero, ..] }: Hub.ChooseHeroData.OpenChooseHeroUI(hero); break;
            case EJump.Pets: Hub.petDateMgr.OpenPet(PetSelectUiMgr.NoPet); break;
            default: UIManager.Inst.ShowWindow(window); break;
        }
        if (place == EJump.Team) Hub.MainSceneMgr.OpenInviteWin(FreeSeat);
        return true;
    }

    private static EJump PlaceOfDay(Deed deed) => deed switch
    {
        >= Deed.Battle and <= Deed.BattleOnSecondMap or Deed.WinWithClass => EJump.Maps,
        Deed.BattleInTeam or Deed.WinInTeam => EJump.Team,
        Deed.Event => EJump.Events,
        Deed.PassTaskClaimed => EJump.Pass,
        _ => EJump.None,
    };

    private static EJump PlaceOfPass(LobbyTask task) => task.jumpPanel switch
    {
        Deed.Battle or Deed.BattleOnSecondMap or Deed.BattleInTeam or Deed.WinOnSecondMap or Deed.HeroDefeated or Deed.DoubleKill or Deed.TripleKill
            or Deed.TowerDestroyed or Deed.CaptureTaken => EJump.Maps,
        Deed.WinWithClass or Deed.HeroLevel => EJump.Heroes,
        Deed.BattleWithHero => task.jumpPanelId is [_, not 0, ..] ? EJump.Hero : EJump.Heroes,
        Deed.BattleWithPet => EJump.Pets,
        _ => EJump.None,
    };

    private static Windows? WindowOf(EJump place) => place switch
    {
        EJump.Maps => Windows.Dungeon,
        EJump.Store => Windows.Store,
        EJump.Team => Windows.Main,
        EJump.Heroes => Windows.HeroList,
        EJump.Hero => Windows.ChooseHero,
        EJump.Pets => Windows.PetSelectUi,
        EJump.Friends => Windows.Friend,
        EJump.Events => Windows.CommonActivity,
        EJump.Pass => Windows.ZhanLing,
        _ => null,
    };
}
