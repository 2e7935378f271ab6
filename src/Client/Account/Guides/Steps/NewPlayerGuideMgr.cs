using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Knows the guides that lead a player through windows step by step, and how far he has come in each.</summary>
public sealed class NewPlayerGuideMgr : LobbyManager
{
    /// <summary>The guides of the table.</summary>
    public const int FirstBattle = 1;

    private const int HeroList = 1000, Matching = 1001, MainScene = 1002;
    private const int NotBegun = -1;

    public LobbySignal<GuideStateData> GuideBegun { get; } = new();

    private static LocalSettingData Known => GameDataManager.Inst.LocalSetting.DataObj;

    /// <summary>Once for each account on this device; a guide that was left goes on after its last step.</summary>
    public void Begin(int guide)
    {
        GuideStateData state = GetLocalSettingDB(guide) ?? new GuideStateData { GuideID = guide, GuideState = NotBegun };
        if (!state.IsComplete) GuideBegun.Dispatch(state);
    }

    /// <summary>With the guide that the player has left, if there is one.</summary>
    public void GoOn()
    {
        if (GetLocalSettingDB(FirstBattle) is { IsComplete: false }) Begin(FirstBattle);
    }

    public static GuideStateData? GetLocalSettingDB(int guide) => Known.NewPlayerGuideComplete?.Find(state => state.GuideID == guide);

    public static void Keep(GuideStateData state)
    {
        if (GetLocalSettingDB(state.GuideID) is null) Known.ChangeNewPlayerGuideStateInfo(state);
        GameDataManager.Inst.LocalSetting.Save();
    }

    public static List<Playerguide> GetGuideTableData(GuideStateData state) =>
        SqliteHelper.DB.GetTableRuntime().Where("eventID={0}", state.GuideID).ToSearch<Playerguide>("*");

    /// <summary>What a step points at; nothing when it isn't there.</summary>
    public static Node? FindTarget(Playerguide step)
    {
        if (step.TagetName == "" || GetWindowTranByWindowID(step.windowID) is not { } window) return null;
        Node? found = VqTools.FindChaildByName(window, step.TagetName);
        return found is null || step.bInList == 0 ? found : VqTools.FindChaildByName(found, step.ListItemName.ToString());
    }

    private static Node? GetWindowTranByWindowID(int key) => key switch
    {
        HeroList => UIManager.Inst.GetWindow(Windows.HeroList)?.Transform,
        MainScene => UIManager.Inst.GetWindow(Windows.Main)?.Transform,
        Matching => UIWidgetManager.Inst.FindWidget(WidgetEnum.BattleMatching)?.Transform,
        _ => null,
    };
}

public sealed partial class UserNetData
{
    public NewPlayerGuideMgr NewPlayerGuideMgr => Get<NewPlayerGuideMgr>();
}
