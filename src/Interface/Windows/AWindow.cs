using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// A full-screen window. Its fields with a <see cref="TransformPath"/> are set when <see cref="Init"/> comes; there it
/// hooks its buttons, listens to its managers and registers the messages it understands.
/// </summary>
public abstract partial class AWindow : Loadable
{
    private Dictionary<string, Action<WindowData>> _callbackMap = [];
    private Vector2 _pos;

    protected AWindow(string path) : base(path) { }

    /// <summary>A part of a window that is loaded already.</summary>
    protected AWindow(Node transform) : base("") => TakeRoot(transform);

    /// <summary>A part of a window is open from the start, because it is seen with it. One that opens later has to be closed in the window's Init.</summary>
    public bool IsClose { get; private set; }

    /// <summary>Nothing in windows of a single page.</summary>
    internal WindowTab? Tabs { get; set; }

    /// <summary>A locked window can't be shown.</summary>
    public bool IsLock { get; set; }

    public string GetResourcePath() => Path;

    public override void Init() => _callbackMap = [];

    public virtual void Close()
    {
        IsClose = true;
        Parking.Park(Transform);
    }

    /// <summary>Closes the window and opens the one from which it was opened.</summary>
    public virtual void BackTrack()
    {
        Close();
        if (Path != "") UIManager.Inst.ShowLastWindow(Path, UILayer.Bottom, null);
    }

    public virtual void Open(WindowData? data)
    {
        IsClose = false;
        Parking.Bring(Transform, _pos);
        if (!Transform.ActiveInTree) Transform.Active = true;
        Entrance.PlayAll(Transform);
    }

    public virtual void Destroy()
    {
        GiveUp();
        BResources.Destroy(Transform);
        DestroyParts();
        IsLoad = false;
        BResources.UnloadAsset<Template>(Path, false);
    }

    /// <summary>The last handler of a name counts.</summary>
    public void RegisterAction(string name, Action<WindowData> handler) => _callbackMap[name] = handler;

    public void SendMessage(WindowData data)
    {
        if (_callbackMap.TryGetValue(data.Name, out Action<WindowData>? handler)) ListenerOwner.Run(this, () => handler(data));
    }

    /// <summary>Hears of it only while it is open; whoever opens shows everything anew.</summary>
    protected void Follow<T>(LobbySignal<T> signal, Action<T> heard) => signal.AddListener(value =>
    {
        if (!IsClose) heard(value);
    });

    protected void Follow(BaseLobbySignal signal, Action heard) => signal.AddListener(() =>
    {
        if (!IsClose) heard();
    });

    /// <summary>Only modules name the parts of their windows.</summary>
    partial void DestroyParts();

    private protected sealed override void Furnish(Template template)
    {
        // Below its layer from the start: there the window has its real size when Init measures something.
        TakeRoot(template.Copy(UIManager.Inst.Bottom));
        Parking.Park(Transform);
        IsClose = IsLoad = true;
        Start();
    }

    private void TakeRoot(Node root)
    {
        Transform = root;
        _pos = root.Rect?.AnchoredPosition ?? Vector2.Zero;
        UITools.AutoSetTransformPath(this);
    }
}
