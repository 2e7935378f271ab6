using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A window that shows before the game's own windows can: its template is built in, and it is only active while open.</summary>
public abstract partial class M_AWindow : IListenerOwner
{
    private readonly string _resourcePath = "";
    private readonly Dictionary<string, M_SubWindow> _subWindowsDictionary = [];

    protected M_AWindow(string resourcePath) => _resourcePath = resourcePath;

    /// <summary>A part of a window that is loaded already.</summary>
    protected M_AWindow(Node transform)
    {
        Transform = transform;
        M_UITools.AutoSetTransformPath(this);
    }

    protected M_WindowData TempData { get; } = new();

    public Node? Transform { get; private set; }

    public bool IsClose { get; protected set; }

    public bool IsLoad { get; private set; }

    public bool IsLock { get; set; }

    bool IListenerOwner.IsGone => Transform is { IsDestroyed: true };

    public void Load()
    {
        if (BuiltIn.Load<Template>(_resourcePath) is not { } template)
        {
            BDebug.LogError("窗口资源不存在:" + _resourcePath, LogType.UI);
            return;
        }
        Transform = template.Copy();
        Transform.Active = false;
        IsLoad = true;
        M_UITools.AutoSetTransformPath(this);
        Init();
    }

    public virtual void Init() => IsClose = true;

    public virtual void Close()
    {
        IsClose = true;
        if (Transform is not null) Transform.Active = false;
    }

    public virtual void Open(M_WindowData? data)
    {
        TempData.MergeData(data);
        IsClose = false;
        if (Transform is not null) Transform.Active = true;
    }

    public virtual void Destroy()
    {
        Transform?.Destroy();
        foreach (M_SubWindow part in _subWindowsDictionary.Values) part.Destroy();
        IsLoad = false;
    }

    public virtual void Update() { }

    public virtual void Reset() { }

    public void AddSubWindow(string name, M_SubWindow part) => _subWindowsDictionary[name] = part;

    public void OpenSubWindow(string name, M_WindowData? data = null) => WithSubWindow(name, part => part.Open(data));

    public void CloseSubWindow(string name) => WithSubWindow(name, part => part.Close());

    private void WithSubWindow(string name, Action<M_SubWindow> act)
    {
        if (_subWindowsDictionary.TryGetValue(name, out M_SubWindow? part)) act(part);
        else BDebug.LogError("不存在子窗口:" + name, LogType.UI);
    }
}

public abstract class M_SubWindow(Node transform) : M_AWindow(transform)
{
    public override void Open(M_WindowData? data) => base.Open(null);
}
