namespace Valley.Client;

/// <summary>Which currencies the bar shows and where. A window says it before it shows the bar.</summary>
public sealed class GoldDatedMgr : LobbyManager
{
    public enum GoldTypeShow
    {
        Gold = 0,
        Diamond = 1,
        Activitymoney = 2,
    }

    public enum GoldTypePoint
    {
        leftTop = 0,
        rightTop = 1,
        middle = 2,
        rightTop1 = 3,
    }

    public GoldTypePoint goldTypePoint { get; private set; } = GoldTypePoint.rightTop;

    public IReadOnlyList<GoldTypeShow> goldTypeShows { get; private set; } = [GoldTypeShow.Diamond, GoldTypeShow.Gold];

    /// <summary>What the window needs for itself between the bar and the edge of the screen.</summary>
    public float inset { get; private set; }

    public void SetGoldMode(List<GoldTypeShow> goldTypeShows, GoldTypePoint goldTypePoint, float inset = 0) =>
        (this.goldTypeShows, this.goldTypePoint, this.inset) = (goldTypeShows, goldTypePoint, inset);

    /// <summary>Shows the bar above a window as most windows want it.</summary>
    public void ShowAtRight()
    {
        SetGoldMode([GoldTypeShow.Diamond, GoldTypeShow.Gold], GoldTypePoint.rightTop1);
        Show();
    }

    public void Show() => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.Gold)?.Show(null);

    public void Hide() => UIWidgetManager.Inst.FindWidget(WidgetEnum.Gold)?.Hide();
}

public sealed partial class UserNetData
{
    public GoldDatedMgr uIWidgetGolDatedMgr => Get<GoldDatedMgr>();
}
