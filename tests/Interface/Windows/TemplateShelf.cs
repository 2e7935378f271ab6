/*
 * Stands in for the resource loader in window tests. Add parses a template and keeps it under its
 * path, Load looks it up, and AsyncLoad calls Load after two nested waits.
 */
using Valley.Engine;

namespace Valley.Tests.Interface;

/// <summary>Art for tests: templates from their text. Whatever is asked for in the background comes two frames later.</summary>
internal sealed class TemplateShelf : IResMgr
{
    private readonly Dictionary<string, Template> _templates = [];

    public Dictionary<string, AssetBundleWapper> assetbundleMap { get; set; } = [];

    public void Add(string path, string xml)
    {
        List<TemplateFault> faults = [];
        _templates[path] = TemplateReader.Read(path, path, xml, faults)!;
        // A fault in the XML fails the test here, not later as a window that is missing.
        Assert.Empty(faults);
    }

    /// <summary>Any picture is there.</summary>
    public T? Load<T>(string path) where T : EngineObject =>
        typeof(T) == typeof(Sprite) ? new Sprite(new Texture(1, 1)) as T : _templates.GetValueOrDefault(path) as T;

    public int AsyncLoad<T>(string path, Action<T?> callback) where T : EngineObject
    {
        // The lookup happens when the wait is over, so a template added meanwhile is found, and an
        // unknown path calls back with null.
        Tweens.After(0, () => Tweens.After(0, () => callback(Load<T>(path))));
        return 0;
    }

    public List<int> AsyncLoadAll<T>(List<string> paths, Action<Dictionary<string, T?>> onLoadComplete, Action<int, int>? onLoadProcess)
        where T : EngineObject => throw new NotSupportedException();

    public Sprite? Load(string path, string subpath) => null;

    public void UnloadAsset(string name, bool isForceUnload) { }

    public void UnloadAsset<T>(string path, bool isForceUnload) where T : EngineObject { }

    public void UnloadAllAsset() { }

    /// <summary>
    /// Does nothing, so the callback of a cancelled load still comes and the caller has to cope
    /// with it.
    /// </summary>
    public void LoadCancel(int taskid) { }

    public void LoadCalcelAll() { }
}
