namespace Valley.Client;

public static class TabBadges
{
    /// <summary>The dot of a tab counts what waits at this place of the badge tree.</summary>
    public static void ShowBadge(this WindowTab tabs, int index, BadgePath path)
    {
        (Engine.Node? marker, Engine.Text? count) = tabs.DotOf(index);
        Hub.redPointMgr.RegisterRedPoint(path, marker, count);
    }
}
