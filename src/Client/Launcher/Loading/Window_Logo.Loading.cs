using Valley.Foundation;

namespace Valley.Client;

public sealed partial class Window_Logo
{
    private static readonly Windows[] _firstWindows =
    [
        Windows.OtherLogin, Windows.Main, Windows.Ranking, Windows.HeroList, Windows.ChooseHero, Windows.Store, Windows.PetSelectUi,
        Windows.ZhanLing, Windows.Mail, Windows.Bag, Windows.Task, Windows.CommonActivity, Windows.Friend, Windows.TuJian,
        Windows.GMPanel, Windows.Dungeon, Windows.NoviceGuide, Windows.CombatLog, Windows.CupReward, Windows.Setting,
        Windows.PersonalDate,
    ];

    /// <summary>First those that a player soon sees, then all others of the game's own rooms.</summary>
    private static List<int> WindowsToLoad =>
    [
        .. _firstWindows.Cast<int>().Union(UIManager.Inst.GetAllClassDatas()
            .Where(found => found.Type.Assembly == typeof(Window_Logo).Assembly && found.Type != typeof(Window_Logo)).Select(found => found.Attribute.IntTag)),
    ];

    /// <summary>Code modules load theirs themselves.</summary>
    private static List<int> WidgetsToLoad =>
    [
        .. UIWidgetManager.Inst.GetAllClassDatas()
            .Where(found => found.Type.Assembly == typeof(Window_Logo).Assembly || found.Type.Assembly == typeof(UIWidgetAttribute).Assembly)
            .Select(found => ((UIWidgetAttribute)found.Attribute).Id),
    ];

    private static ScreenViewTag NextScreen => QNLauncher.Inst?.Config.IsNeedNet == true ? ScreenViewTag.Login : ScreenViewTag.Main;

    private void LoadWindows()
    {
        _tips.Run(TurnTips());
        UIManager.Inst.AsyncLoadWindows(WindowsToLoad, (all, done) =>
        {
            (_count, _loadedCount) = (all, done);
            SetSliderValue();
            if (done == all) LoadWidgets();
        });
    }

    private void LoadWidgets() => UIWidgetManager.Inst.AsyncLoadWindows(WidgetsToLoad, (all, done) =>
    {
        if (done == all) GoOn();
    });

    private void TakeBattleProgress(WindowData data)
    {
        (_count, _loadedCount) = (data.GetData<int>("load"), data.GetData<int>("count"));
        SetSliderValue();
        if (_loadedCount != _count) return;
        IEnumeratorTool.WaitingForExec(SecondsAtFull, () =>
        {
            GoOn();
            UIWidgetManager.Inst.AsyncLoadWindows(WidgetsToLoad);
        });
    }

    private void GoOn()
    {
        ScreenViewManager.Inst.MainLayer.BeginNavTo(NextScreen);
        // A battle without a server has taken its place already.
        if (IsClose) return;
        int next = (int)(NextScreen == ScreenViewTag.Login ? Windows.OtherLogin : Windows.Main);
        // Without the next window an empty screen would be all that is left.
        if (UIManager.Inst.GetWindow(next) is { IsLoad: true, IsClose: false }) Close();
        else QNLauncher.OnLaunchFailed?.Invoke($"{(Windows)next}");
    }
}
