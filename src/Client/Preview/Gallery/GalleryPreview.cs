using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Opens the gallery of controls on the layers of the real game, without starting it.</summary>
public sealed class GalleryPreview : Behaviour
{
    public const string Root = "Gallery";

    private static readonly int[] Popups = [(int)WidgetEnum.SingleSelect, (int)WidgetEnum.DoubleSelect, (int)WidgetEnum.Tips];

    private CanvasScaler? scaler;

    /// <param name="what">"Gallery", or "Gallery/" and the name of a page.</param>
    public static void Open(string what) => OpenWith(() => Show(what));

    /// <summary>Opens anything on those layers.</summary>
    public static void OpenWith(Action show)
    {
        Node frame = new("QNFrame");
        frame.Add<RoutineRunner>();
        SqliteLoder.Load(Folders.Packaged);
        BResources.Init(Folders.Packaged, () => { OpenLayers(); show(); }, reason => Log.Error($"{reason} can't be read."));
        frame.Add<GalleryPreview>();
    }

    /// <summary>As the launcher does it: the window can take any shape at any time.</summary>
    protected override void OnUpdate()
    {
        scaler ??= Scenes.Find<CanvasScaler>("UIRoot");
        if (scaler is not null) scaler.Match = QNLauncher.MatchFor(Screen.Width, Screen.Height);
    }

    private static void OpenLayers()
    {
        Template scene = BResources.Load<Template>("Scenes/Start")!;
        foreach (Node root in scene.Roots.Where(root => root.Name is "UICamera" or "UIRoot")) root.Copy();
        AnalysisInTranslate.ChangeLanguage(Languages.Asked ?? ELanguage.Chinese);
        Managers.Fill();
        UIManager.Inst.Init();
        UIWidgetManager.Inst.Init();
    }

    private static void Show(string what)
    {
        UIWidgetManager.Inst.LoadWidget(Popups);
        UIManager.Inst.LoadWindows(Window_Gallery.Number);
        WindowData first = WindowData.Create("");
        if (what.Length > Root.Length) first.AddData(Window_Gallery.FirstPage, what[(Root.Length + 1)..]);
        UIManager.Inst.ShowWindow(Window_Gallery.Number, UILayer.Bottom, first);
    }
}
