using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

/// <summary>All windows of the lobby with their real templates and the made-up player, without a display.</summary>
public abstract class LobbyWindowTest : EngineTest
{
    private readonly FolderOfItsOwn _folder = new();
    private readonly IGatewayLink _link = Gateway.Link;

    /// <param name="what">The one that is open, such as "Window/1900".</param>
    protected LobbyWindowTest(string what)
    {
        GameCode.Use();
        Templates.FindText = AnalysisInTranslate.GetTableInTranslate;
        LobbyPreview.Open(what);
        RunFrames(10);
    }

    protected static UserNetData Hub => GameDataManager.Inst.UserData!;

    protected static SampleGateway Server => (SampleGateway)Gateway.Link;

    protected static WidgetWindow Widget(WidgetEnum widget) => UIWidgetManager.Inst.GetWidgetWindow(widget)!;

    public override void Dispose()
    {
        Gateway.Link = _link;
        UIManager.Inst.UnLoadALLWindows();
        UIWidgetManager.Inst.UnLoadallWidget();
        _folder.Dispose();
        base.Dispose();
    }

    protected static void Press(Node root, string button)
    {
        root.Need<IButton>(button).onClick.Invoke();
        RunFrames(2);
    }
}
