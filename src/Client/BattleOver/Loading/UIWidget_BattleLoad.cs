/*
 * Fills the loading screen for one battle and hands over to the LoadBattle routine, which waits
 * until the battle has loaded and started and then hides the window. The data kept in _load
 * decides the way: an online battle also opens the UDP connection, an offline one brings its own
 * start data.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Leads from the lobby into a battle: both teams face each other while the field loads behind them.</summary>
[UIWidget((int)WidgetEnum.BattleLoad, "WidgetWindows/UIWidget_BattleLoad/UIWidget_BattleLoad")]
public sealed partial class UIWidget_BattleLoad(string path) : WidgetWindow(path)
{
    private const int LogoPicture = 30807034;

    [TransformPath("sub_LoadScene/Slider")] private readonly Slider _slider = null!;
    [TransformPath("sub_LoadScene/Slider/share")] private readonly Text _share = null!;
    [TransformPath("sub_LoadScene/ctrl_Left")] private readonly RowLayout _ctrl_Left = null!;
    [TransformPath("sub_LoadScene/ctrl_Right")] private readonly RowLayout _ctrl_Right = null!;
    [TransformPath("sub_LoadScene/versus")] private readonly Node _versus = null!;
    [TransformPath("valley")] private readonly Node _valley = null!;
    [TransformPath("logo")] private readonly Image _logo = null!;

    private BattleLoadData _load = new(EBattleMode.EDefault);

    /// <summary>
    /// A server mode that carries an offline match still counts as offline: nothing is connected,
    /// and LoadBattle doesn't watch the link.
    /// </summary>
    private bool IsOnline => _load is { Offline: null, EBattleMode: EBattleMode.ESever3v3 or EBattleMode.EServer1v1 };

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Any other data leaves the previous request in place.
        if (data is BattleLoadData asked) _load = asked;
        // The offline match comes first, then the server's battle data; in other modes the start
        // stays null.
        BattleStart? start = _load.Offline?.Start ?? (IsOnline ? Hub.battleOverMgr.BattleDataInfo?.ToStart(Hub.mUserInfo.Uid) : null);
        ShowTeams(start);
        UpdateProgress(0);
        _logo.Sprite = AnalysisInTranslate.GetResourceObj(LogoPicture) as Sprite;
        _logo.SetNativeSize();
        if (IsOnline) Connect();
        // The routine waits a tenth of a second first, so base.Show below has run before the scene
        // opens.
        IEnumeratorTool.StartRoutine(LoadBattle(start));
        base.Show(data, ok);
    }

    private static void Connect()
    {
        Hub.netManager.GameNowState = GameState.InBattle;
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleMatching)?.Hide();
        if (Hub.battleOverMgr.BattleDataInfo is { } battle) M_Network.Inst?.ConnectUDP(battle.Host, battle.Port);
    }
}
