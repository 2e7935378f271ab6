using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Goes from one screen to the next.</summary>
public sealed partial class ScreenViewLayer(int layerid)
{
    private const int MostRemembered = 10;

    private readonly Dictionary<int, IScreenView> _allViews = [];
    private readonly List<IScreenView> _navViews = [];
    private IScreenView? _currentView;

    public int layerid { get; } = layerid;

    public void RegisterScreen(IScreenView view) => _allViews.Add(view.Name, view);

    public void BeginNavTo(ScreenViewTag tag) => BeginNavTo((int)tag);

    /// <summary>Also when it is the current one, after its windows have been closed.</summary>
    public void BeginAnew(ScreenViewTag tag)
    {
        if (_currentView?.Name == (int)tag) _currentView.BeginInit();
        else BeginNavTo(tag);
    }

    /// <summary>The new screen comes before the old one goes, so that there is always something to be seen.</summary>
    public void BeginNavTo(int tag)
    {
        if (_currentView?.Name == tag)
        {
            BDebug.LogError("别闹，当前就是" + tag, LogType.UI);
            return;
        }
        if (!_allViews.TryGetValue(tag, out IScreenView? next)) return;
        next.BeginInit();
        _currentView?.BeginExit();
        _currentView = next;
        _navViews.Add(next);
        if (_navViews.Count > MostRemembered) _navViews.RemoveAt(0);
    }
}
