/*
 * Watches a folder of template files and rebuilds the shown node when the newest save time
 * changes. Open readies the engine's resources first, then either hands a packed object to
 * ObjectPreview or puts this behaviour on a root node with a canvas. From then on OnUpdate looks
 * at the files at most four times a second and calls Show, while templates asked for by path are
 * looked up through Find.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Shows one template alone, straight from its text file, and builds it anew whenever that file or the styles are saved.
/// </summary>
public sealed class TemplatePreview : Behaviour
{
    private const double SecondsBetweenLooks = 0.25;

    private string _folder = "";
    private string _path = "";
    private DateTime _shownSince;
    private double _nextLook;
    private Node? _shown;

    /// <param name="contentFolder">The folder "content" of the project, with templates and styles.</param>
    public static void Open(string contentFolder, string path)
    {
        new Node("QNFrame").Add<RoutineRunner>();
        SqliteLoder.Load(Folders.Packaged);
        BResources.Init(Folders.Packaged, null);
        GameLoop.Run(0);
        // The text file wins; the packed template is tried only for a path that has none.
        if (!File.Exists(Path.Combine(contentFolder, "templates", $"{path}.xml")) && BResources.Load<Template>(path) is { } packed)
        {
            ObjectPreview.Open(packed);
            return;
        }
        Node root = new("UIRoot");
        root.Add<Rect>();
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        // The folder and path are set before the preview joins the root, because OnUpdate needs
        // both.
        TemplatePreview preview = new() { _folder = contentFolder, _path = path };
        if (!File.Exists(preview.FileOf(path))) throw new FileNotFoundException($"There is no template \"{path}\".");
        Templates.FindAsset = preview.Find;
        root.Add(preview);
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime < _nextLook) return;
        _nextLook = Clock.RealTime + SecondsBetweenLooks;
        DateTime saved = LastSave();
        if (saved == _shownSince) return;
        // Noted before Show, so a template with faults is reported once for each save and not at
        // every look.
        _shownSince = saved;
        Show();
    }

    private void Show()
    {
        List<TemplateFault> faults = [];
        string styles = StyleFile;
        // The new styles are in place before the template is read and copied.
        Templates.Styles = StyleSheet.Read(styles, File.ReadAllText(styles), faults);
        Template? template = Read(_path, faults);
        foreach (TemplateFault fault in faults) Log.Error(fault.ToString());
        // A template that cannot be read leaves the last one standing, because the old node is
        // destroyed only after this.
        if (template is null) return;
        _shown?.DestroyNow();
        _shown = template.Copy(Node);
    }

    /// <summary>Templates come from their files, everything else from what was packed.</summary>
    private EngineObject? Find(Type kind, string path)
    {
        if (kind != typeof(Template)) return BResources.Load(kind, path);
        List<TemplateFault> faults = [];
        return File.Exists(FileOf(path)) ? Read(path, faults) : null;
    }

    private Template? Read(string path, List<TemplateFault> faults) =>
        TemplateReader.Read(path, FileOf(path), File.ReadAllText(FileOf(path)), faults);

    /// <summary>
    /// Every template counts, not just the shown one, because Find may bring in others. The style
    /// sheet also keeps Max from meeting an empty sequence, on which it would throw.
    /// </summary>
    private DateTime LastSave() => Directory.EnumerateFiles(Path.Combine(_folder, "templates"), "*.xml", SearchOption.AllDirectories)
        .Append(StyleFile).Max(File.GetLastWriteTimeUtc);

    private string StyleFile => Path.Combine(_folder, "styles.xml");

    private string FileOf(string path) => Path.Combine(_folder, "templates", $"{path}.xml");
}
