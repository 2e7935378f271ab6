using Valley.Engine;

namespace Valley.Client;

/// <summary>One place of the badge tree: its count, and what shows it.</summary>
public sealed class RedPointEntry(string name, RedPointEntry? parent)
{
    private const int LargestShown = 99;

    private readonly List<Node> _redList = [];
    private readonly List<Text> _redTextList = [];
    private bool _countsAsOne;

    public string Name { get; } = name;

    public RedPointEntry? Parent { get; } = parent;

    public Dictionary<string, RedPointEntry> Childs { get; } = [];

    public int RedNum { get; private set; }

    /// <summary>Below this level of the player counts are not taken; -1 for none. Only a module would set one: so far nobody has a level.</summary>
    public int LevelLimt { get; set; } = -1;

    public Action<int>? ChangeCallback { get; set; }

    /// <summary>From now on, and what is counted already.</summary>
    public void Show(Node? marker, Text? text)
    {
        if (marker is not null) _redList.Add(marker);
        if (text is not null) _redTextList.Add(text);
        if (RedNum > 0) ShowCount();
    }

    public void SetCount(int num) => Change(Math.Max(0, num));

    /// <summary>From now on the entry counts as one for those above it, however much waits in it.</summary>
    public void SetFlag(bool isShow)
    {
        _countsAsOne = true;
        Change(isShow ? 1 : 0);
    }

    /// <summary>The sum of what lies below; goes up as long as something changes.</summary>
    public void Recount() => Change(Childs.Values.Sum(child => child._countsAsOne ? Math.Min(child.RedNum, 1) : child.RedNum));

    private void Change(int num)
    {
        if (num == RedNum) return;
        RedNum = num;
        _redList.RemoveAll(marker => marker.IsDestroyed);
        _redTextList.RemoveAll(text => text.IsDestroyed);
        ShowCount();
        ChangeCallback?.Invoke(num);
        Parent?.Recount();
    }

    private void ShowCount()
    {
        foreach (Node marker in _redList) marker.Active = RedNum > 0;
        if (RedNum == 0) return;
        foreach (Text text in _redTextList) text.text = Math.Min(RedNum, LargestShown).ToString();
    }
}
