using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// The game's windows: it loads them, shows them on one of three layers, remembers the way back, and passes on
/// messages. Every misuse is one line in the log and changes nothing.
/// </summary>
public sealed partial class UIManager : ManagerBase<UIManager, UIAttribute>
{
    private const int NoWindow = -10000;

    private readonly WaitingMessages<WindowData> _messages = new();
    private readonly Loader<AWindow> _loader;

    public UIManager() => _loader = new(id => GetClassData(id) is not null, CreateWindow, (id, window) => _messages.HandOver(id, window.SendMessage));

    public Node? Bottom { get; private set; }
    public Node? Center { get; private set; }
    public Node? Top { get; private set; }

    public override void Init()
    {
        _loader.Known.Clear();
        _windowProcess = [];
        Bottom = Scenes.Find("UIRoot/Bottom");
        Center = Scenes.Find("UIRoot/Center");
        Top = Scenes.Find("UIRoot/Top");
    }

    public AWindow? CreateWindow(int id)
    {
        if (GetClassData(id) is { } found) return CreateInstance<AWindow>(found, ((UIAttribute)found.Attribute).ResourcePath);
        Log.Error("未注册窗口，无法加载:" + id);
        return null;
    }

    public AWindow? GetWindow(Windows window) => GetWindow((int)window);

    public AWindow? GetWindow(int id) => _loader.Known.GetValueOrDefault(id);

    /// <summary>The number of the window with this template.</summary>
    public int GetWindow(string resourcePath)
    {
        foreach ((int id, AWindow window) in _loader.Known)
            if (window.GetResourcePath() == resourcePath) return id;
        return NoWindow;
    }

    /// <summary>Keeps the message for a window that is not loaded yet.</summary>
    public void SendMessage(int id, WindowData data)
    {
        if (GetWindow(id) is { IsLoad: true } window) window.SendMessage(data);
        else _messages.Keep(id, data);
    }
}
