/*
 * Changes and looks up badge entries by path: adding and subtracting share one route through
 * OnLeaf, while clearing drops an entry's children before it recounts.
 */
namespace Valley.Client;

public sealed partial class RedPointMgr
{
    public void AddRedPointNum(BadgePath path, int num) => OnLeaf(path, entry => entry.SetCount(entry.RedNum + num));

    public void SubRedPointNum(BadgePath path, int num) => AddRedPointNum(path, -num);

    public void ClearChildPoint(BadgePath path)
    {
        if (Demand(path) is not { } entry) return;
        entry.Childs.Clear();
        entry.Recount();
    }

    public bool Contains(BadgePath path) => Find(path) is not null;
}
