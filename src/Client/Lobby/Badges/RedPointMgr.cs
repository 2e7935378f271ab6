using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The badges of all lobby buttons in one tree: managers set the counts of its leaves, every place above shows the sum,
/// and a window's place follows from its number.
/// </summary>
public sealed partial class RedPointMgr : LobbyManager
{
    private readonly RedPointEntry _root = new("RedPointRoot", null);

    public void RegisterRedPoint(BadgePath path, Node? marker = null, Text? text = null, Action<int>? callback = null, int levelLimit = -1)
    {
        if (path.Text.Length == 0 || Create(path.Text) is not { } entry) return;
        entry.Show(marker, text);
        if (levelLimit != -1) entry.LevelLimt = levelLimit;
        entry.ChangeCallback += callback;
    }

    public bool TryGetRedPointNum(BadgePath path, out int num)
    {
        RedPointEntry? entry = Find(path);
        num = entry?.RedNum ?? 0;
        return entry is not null;
    }

    public int GetRedPointNum(BadgePath path) => Demand(path)?.RedNum ?? 0;

    public void SetRedPointNum(BadgePath path, int num) => OnLeaf(path, entry => entry.SetCount(num));

    public void SetRedPointNum(BadgePath path, bool isShow) => OnLeaf(path, entry => entry.SetFlag(isShow));

    public void RemoveRedPoint(BadgePath path)
    {
        if (Demand(path) is not { Parent: { } parent } entry) return;
        parent.Childs.Remove(entry.Name);
        parent.Recount();
    }

    private void OnLeaf(BadgePath path, Action<RedPointEntry> change)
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

    private RedPointEntry? Find(BadgePath path)
    {
        RedPointEntry? entry = _root;
        foreach (string name in path.Text.Split('/'))
            if (entry is null || !entry.Childs.TryGetValue(name, out entry)) return null;
        return entry;
    }

    private RedPointEntry? Demand(BadgePath path)
    {
        RedPointEntry? entry = Find(path);
        if (entry is null) BDebug.LogError($"查找红点 没有该节点 name:{path.Text}", LogType.UI);
        return entry;
    }
}

public sealed partial class UserNetData
{
    public RedPointMgr redPointMgr => Get<RedPointMgr>();
}
