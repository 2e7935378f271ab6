/*
 * Holds which currencies are shown and at which place, at first diamonds and then gold at
 * rightTop. SetGoldMode replaces both values together.
 */
namespace Valley.Client;

/// <summary>Other currencies in other places, until the bar is hidden.</summary>
public sealed partial class GoldDatedMgr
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

    /// <summary>
    /// Keeps the caller's list itself, not a copy, so later changes to that list show up in
    /// goldTypeShows.
    /// </summary>
    public void SetGoldMode(List<GoldTypeShow> goldTypeShows, GoldTypePoint goldTypePoint) =>
        (this.goldTypeShows, this.goldTypePoint) = (goldTypeShows, goldTypePoint);
}
