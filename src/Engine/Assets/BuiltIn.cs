using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// What came with the program and can be shown at once, before any update has run: the first scene, the windows of
/// the start, the marks on the ground.
/// </summary>
public static class BuiltIn
{
    private const string Folder = "Resources/";

    /// <summary>Nothing before the first asset was asked for.</summary>
    internal static AssetBundleMgr? Opened { get; private set; }

    public static T? Load<T>(string path) where T : EngineObject => Art.Load<T>(Folder + path);

    /// <summary>Any packaged asset, for templates that are read before the game's own art is ready.</summary>
    internal static EngineObject? LoadPackaged(Type kind, string path) => Art.Load(kind, path);

    /// <summary>Where a file lies that is no asset.</summary>
    internal static string FindFile(string name) => Art.FindAsset(name);

    internal static Template? LoadScene(string name) => Art.Load<Template>($"Scenes/{name}");

    internal static StyleSheet ReadStyles()
    {
        List<TemplateFault> faults = [];
        StyleSheet styles = StyleSheet.Read("styles", Art.Load<TextAsset>("styles")?.Text ?? "<Styles />", faults);
        foreach (TemplateFault fault in faults) Log.Warning(fault.ToString());
        return styles;
    }

    private static AssetBundleMgr Art => Opened ??= AssetBundleMgr.OpenNow(Folders.Packaged);
}
