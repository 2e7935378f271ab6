using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The layers of the real game without its start: for previews, and for battles that are opened at once.</summary>
public sealed class BareStart : Behaviour
{
    private CanvasScaler? _scaler;

    public static void Open(Action show)
    {
        Node frame = new("QNFrame");
        frame.Add<RoutineRunner>();
        SqliteLoder.Load(Folders.Packaged);
        BResources.Init(Folders.Packaged, () => IEnumeratorTool.StartRoutine(Begin(show)), reason => Log.Error($"{reason} can't be read."));
        frame.Add<BareStart>();
    }

    /// <summary>As the launcher does it: the window can take any shape at any time.</summary>
    protected override void OnUpdate()
    {
        _scaler ??= Scenes.Find<CanvasScaler>("UIRoot");
        if (_scaler is not null) _scaler.Match = UIUtils.MatchFor(Screen.Width, Screen.Height);
    }

    /// <summary>Windows lay themselves out when they open: by then the layers have the size of the window.</summary>
    private static IEnumerator Begin(Action show)
    {
        OpenLayers();
        yield return null;
        yield return null;
        show();
    }

    private static void OpenLayers()
    {
        Template scene = BResources.Load<Template>("Scenes/Start")!;
        foreach (Node root in scene.Roots.Where(root => root.Name is "UICamera" or "UIRoot")) root.Copy();
        Game.Client.Init();
        AnalysisInTranslate.ChangeLanguage(Languages.Asked ?? ELanguage.Chinese);
        Managers.Fill();
        UIManager.Inst.Init();
        UIWidgetManager.Inst.Init();
    }
}
