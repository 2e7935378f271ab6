using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A full-screen panel of the battle. The one constructor of a panel takes its root object and finds its parts there;
/// what needs the battle waits for <see cref="OnInit"/>.
/// </summary>
public abstract partial class BasePanel
{
    protected BasePanel(Node root)
    {
        Root = root;
        OnUpdateActive();
    }

    public Node? Root { get; }

    public bool IsActive { get; private set; }

    public void Init() => OnInit();

    public void Open()
    {
        IsActive = true;
        OnShow();
        OnUpdateActive();
    }

    public void Close()
    {
        IsActive = false;
        OnHide();
        OnUpdateActive();
    }

    public void Destroy() => OnDestroy();

    protected abstract void OnInit();

    protected abstract void OnShow();

    protected abstract void OnHide();

    protected abstract void OnDestroy();

    private void OnUpdateActive()
    {
        if (Root is not null) Root.Active = IsActive;
    }
}
