/*
 * Sets up the window and widget managers for tests and takes them down again. The constructor
 * installs the template shelf as loader and builds the three layers before it starts the managers.
 * A test then calls Register for each window it needs, loads it through Windows and reads it with
 * Window. PlainWindow is the class behind them and shows what it hears in Heard and Title.
 */
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

/// <summary>The three layers of the first scene, and windows whose templates are a few lines.</summary>
public abstract class WindowTest : InterfaceTest
{
    internal TemplateShelf Shelf { get; } = new();

    protected static UIManager Windows => UIManager.Inst;

    protected WindowTest()
    {
        OwnCode.Add(typeof(AWindow).Assembly);
        BResources.Loader = Shelf;
        new Node("QNFrame").Add<RoutineRunner>();
        foreach (string layer in (string[])["Bottom", "Center", "Top"])
        {
            Canvas canvas = Box<Canvas>(layer, 0, 0, 1920, 1080);
            (canvas.OverrideSorting, canvas.SortingLayer) = (true, layer);
        }
        Windows.Init();
        UIWidgetManager.Inst.Init();
    }

    public override void Dispose()
    {
        // Windows and widgets are unloaded while the engine of the test still stands, before the
        // base class cleans up.
        Windows.UnLoadALLWindows();
        UIWidgetManager.Inst.UnLoadallWidget();
        base.Dispose();
    }

    /// <summary>From now on there is such a window; without a template it can't be loaded.</summary>
    protected void Register(int id, string? template = "<Node place=\"fill\"><Text name=\"title\" /></Node>")
    {
        UIAttribute about = new(id, $"window{id}");
        Windows.SaveAttribute(id, new ClassData(about, typeof(PlainWindow)));
        if (template is not null) Shelf.Add(about.ResourcePath, template);
    }

    /// <summary>
    /// Works only for windows of the class PlainWindow; another class makes the cast fail.
    /// </summary>
    protected static PlainWindow Window(int id) => (PlainWindow)Windows.GetWindow(id)!;
}

public sealed class PlainWindow(string path) : AWindow(path)
{
    /// <summary>
    /// Being static, the signal outlives each window. Init only adds a listener, so unloading a
    /// window has to remove it.
    /// </summary>
    public static readonly LobbySignal<int> GoldChanged = new();

    [TransformPath("title")] public Text Title = null!;

    public List<string> Heard { get; } = [];

    public override void Init()
    {
        base.Init();
        RegisterAction("news", data => Heard.Add(data.GetData<string>("text")!));
        GoldChanged.AddListener(gold => Title.text = $"{gold}");
    }
}
