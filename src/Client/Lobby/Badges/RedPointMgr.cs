using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The badges of all lobby buttons in one tree: managers set the counts of its leaves, every place above shows the sum,
/// and a window's place follows from its number.
/// </summary>
public sealed class RedPointMgr : LobbyManager
{
    private readonly RedPointEntry _root = new("RedPointRoot", null);

    public void RegisterRedPoint(string path, Node? marker = null, Text? text = null, Action<int>? callback = null, int levelLimt = -1)
    {
        if (path.Length == 0 || Create(path) is not { } entry) return;
        entry.Show(marker, text);
        if (levelLimt != -1) entry.LevelLimt = levelLimt;
        entry.ChangeCallback += callback;
    }

    public void RegisterRedPoint(Windows window, Node? marker = null, Text? text = null, Action<int>? callback = null, int levelLimt = -1) =>
        RegisterRedPoint(GetWindowRedPointTrie(window), marker, text, callback, levelLimt);

    public void RegisterRedPoint(Windows window, string name, Node? marker = null, Text? text = null, Action<int>? callback = null, int levelLimt = -1) =>
        RegisterRedPoint(PathOf(window, name), marker, text, callback, levelLimt);

    public bool Contains(string path) => Find(path) is not null;

    public bool Contains(Windows window) => Contains(GetWindowRedPointTrie(window));

    public bool Contains(Windows window, string name) => Contains(PathOf(window, name));

    public bool TryGetRedPointNum(string path, out int num)
    {
        RedPointEntry? entry = Find(path);
        num = entry?.RedNum ?? 0;
        return entry is not null;
    }

    public bool TryGetRedPointNum(Windows window, out int num) => TryGetRedPointNum(GetWindowRedPointTrie(window), out num);

    public bool TryGetRedPointNum(Windows window, string name, out int num) => TryGetRedPointNum(PathOf(window, name), out num);

    public int GetRedPointNum(string path) => Demand(path)?.RedNum ?? 0;

    public int GetRedPointNum(Windows window) => GetRedPointNum(GetWindowRedPointTrie(window));

    public int GetRedPointNum(Windows window, string name) => GetRedPointNum(PathOf(window, name));

    public void SetRedPointNum(string path, int num) => OnLeaf(path, entry => entry.SetCount(num));

    public void SetRedPointNum(Windows window, int num) => SetRedPointNum(GetWindowRedPointTrie(window), num);

    public void SetRedPointNum(Windows window, string name, int num) => SetRedPointNum(PathOf(window, name), num);

    public void SetRedPointNum(string path, bool isShow) => OnLeaf(path, entry => entry.SetFlag(isShow));

    public void SetRedPointNum(Windows window, bool isShow) => SetRedPointNum(GetWindowRedPointTrie(window), isShow);

    public void SetRedPointNum(Windows window, string name, bool isShow) => SetRedPointNum(PathOf(window, name), isShow);

    public void AddRedPointNum(string path, int num) => OnLeaf(path, entry => entry.SetCount(entry.RedNum + num));

    public void AddRedPointNum(Windows window, int num) => AddRedPointNum(GetWindowRedPointTrie(window), num);

    public void AddRedPointNum(Windows window, string name, int num) => AddRedPointNum(PathOf(window, name), num);

    public void SubRedPointNum(string path, int num) => AddRedPointNum(path, -num);

    public void SubRedPointNum(Windows window, int num) => AddRedPointNum(window, -num);

    public void SubRedPointNum(Windows window, string name, int num) => AddRedPointNum(window, name, -num);

    public void RemoveRedPoint(string path)
    {
        if (Demand(path) is not { Parent: { } parent } entry) return;
        parent.Childs.Remove(entry.Name);
        parent.Recount();
    }

    public void RemoveRedPoint(Windows window) => RemoveRedPoint(GetWindowRedPointTrie(window));

    public void RemoveRedPoint(Windows window, string name) => RemoveRedPoint(PathOf(window, name));

    public void ClearChildPoint(string path)
    {
        if (Demand(path) is not { } entry) return;
        entry.Childs.Clear();
        entry.Recount();
    }

    public void ClearChildPoint(Windows window) => ClearChildPoint(GetWindowRedPointTrie(window));

    public void ClearChildPoint(Windows window, string name) => ClearChildPoint(PathOf(window, name));

    /// <summary>1411 lies in 1410, and that in 1400.</summary>
    public static string GetWindowRedPointTrie(Windows window)
    {
        int id = (int)window;
        string path = id.ToString();
        if (id % 10 != 0) path = $"{id - id % 10}/{path}";
        return id % 100 == 0 ? path : $"{id - id % 100}/{path}";
    }

    public static string PathOf(Windows window, string name) => $"{GetWindowRedPointTrie(window)}/{name}";

    private void OnLeaf(string path, Action<RedPointEntry> change)
    {
        if (Demand(path) is not { } entry || GameDataManager.Inst.UserData?.mUserInfo.UserLevel < entry.LevelLimt) return;
        if (entry.Childs.Count > 0) BDebug.LogError("不是叶子节点 不能设置", LogType.UI);
        else change(entry);
    }

    private RedPointEntry? Create(string path)
    {
        RedPointEntry entry = _root;
        foreach (string name in path.Split('/'))
        {
            if (name.Length == 0)
            {
                BDebug.LogError($"创建红点 请检查路径名称 name:{path}", LogType.UI);
                return null;
            }
            if (!entry.Childs.TryGetValue(name, out RedPointEntry? child)) entry.Childs[name] = child = new RedPointEntry(name, entry);
            entry = child;
        }
        return entry;
    }

    private RedPointEntry? Find(string path)
    {
        RedPointEntry? entry = _root;
        foreach (string name in path.Split('/'))
            if (entry is null || !entry.Childs.TryGetValue(name, out entry)) return null;
        return entry;
    }

    private RedPointEntry? Demand(string path)
    {
        RedPointEntry? entry = Find(path);
        if (entry is null) BDebug.LogError($"查找红点 没有该节点 name:{path}", LogType.UI);
        return entry;
    }
}

public sealed partial class UserNetData
{
    public RedPointMgr redPointMgr => Get<RedPointMgr>();
}
