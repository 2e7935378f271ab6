using Valley.Foundation;

namespace Valley.Client;

/// <summary>Places in the lobby where a player can do what a task asks for.</summary>
public enum EJump { None, Maps, Store, Team, Heroes, Hero, Pets, Friends, Events, Pass }

public static class LobbyJump
{
    private const int AnyHero = -1, FreeSeat = -1;

    /// <param name="isOfPass">The battle pass leads to the maps also for a battle with friends, and to the heroes for one of a certain class.</param>
    public static EJump PlaceOf(LobbyTask task, bool isOfPass) => task.jumpPanel switch
    {
        Deed.BattleInTeam or Deed.WinInTeam when !isOfPass => EJump.Team,
        Deed.WinWithClass when isOfPass => EJump.Heroes,
        >= Deed.Battle and <= Deed.BattleInTeam or Deed.WinInTeam or Deed.WinWithClass or >= Deed.CaptureTaken and <= Deed.TripleKill => EJump.Maps,
        Deed.HeroLevel => EJump.Heroes,
        Deed.BattleWithHero => task.jumpPanelId is [_, not 0, ..] ? EJump.Hero : EJump.Heroes,
        Deed.BattleWithPet => EJump.Pets,
        Deed.Purchase or Deed.ChestOpened or Deed.GoldSpent => EJump.Store,
        Deed.NewFriend => EJump.Friends,
        Deed.Event => EJump.Events,
        Deed.PassTaskClaimed => EJump.Pass,
        _ => EJump.None,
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
