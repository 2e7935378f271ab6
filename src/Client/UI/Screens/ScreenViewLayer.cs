using Valley.Foundation;

namespace Valley.Client;

/// <summary>Goes from one screen to the next.</summary>
public sealed class ScreenViewLayer(int layerid)
{
    private const int MostRemembered = 10;

    private readonly Dictionary<int, IScreenView> allViews = [];
    private readonly List<IScreenView> navViews = [];
    private IScreenView? currentView;

    public int layerid { get; } = layerid;

    public void RegisterScreen(IScreenView view) => allViews.Add(view.Name, view);

    public void BeginNavTo(ScreenViewTag tag) => BeginNavTo((int)tag);

    /// <summary>The new screen comes before the old one goes, so that there is always something to be seen.</summary>
    public void BeginNavTo(int tag)
    {
        if (currentView?.Name == tag)
        {
            BDebug.LogError("别闹，当前就是" + tag, LogType.UI);
            return;
        }
        if (!allViews.TryGetValue(tag, out IScreenView? next)) return;
        next.BeginInit();
        currentView?.BeginExit();
        currentView = next;
        navViews.Add(next);
        if (navViews.Count > MostRemembered) navViews.RemoveAt(0);
    }

    public IScreenView? GetScreenView(int tag) => navViews.Find(view => view.Name == tag) ?? allViews.GetValueOrDefault(tag);
}
