using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A window that shows before the game's own windows can: its template is built in, and it is only active while open.</summary>
public abstract partial class M_AWindow(string resourcePath) : IListenerOwner
{
    public Node? Transform { get; private set; }

    public bool IsClose { get; protected set; }

    public bool IsLoad { get; private set; }

    public bool IsLock { get; set; }

    bool IListenerOwner.IsGone => Transform is { IsDestroyed: true };

    public void Load()
    {
        if (BuiltIn.Load<Template>(resourcePath) is not { } template)
        {
            BDebug.LogError("窗口资源不存在:" + resourcePath, LogType.UI);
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
        Keep(data);
        IsClose = false;
        if (Transform is not null) Transform.Active = true;
    }

    public virtual void Destroy()
    {
        Transform?.Destroy();
        DestroyParts();
        IsLoad = false;
    }

    /// <summary>Only modules give it values, and parts with names.</summary>
    partial void Keep(M_WindowData? data);

    partial void DestroyParts();
}
