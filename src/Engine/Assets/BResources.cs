using System.Reflection;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The one door through which all art is loaded, by short resource paths without extension.</summary>
public static partial class BResources
{
    public const string ResourcePath = "Assets/ResourceArt/Runtime/";

    private static readonly Dictionary<Type, Func<string, EngineObject?>> _byKind = [];
    private static readonly MethodInfo _loadAny = typeof(BResources).GetMethod(nameof(LoadAny), BindingFlags.Static | BindingFlags.NonPublic)!;

    private static IResMgr? _resLoader;

    /// <summary>Takes the loader of tools and tests too; everything else goes through <see cref="Init"/>.</summary>
    public static IResMgr? Loader
    {
        get => _resLoader;
        set => _resLoader = value;
    }

    /// <summary>Before that no art can be asked for.</summary>
    public static bool IsReady => _resLoader is not (null or AssetBundleMgr { IsReady: false });

    private static IResMgr Ready => _resLoader ?? throw new InvalidOperationException("No art has been opened yet");

    public static void Init(string root, Action? onLoaded, Action<string>? onFailed = null)
    {
        if (root != "") _resLoader = new AssetBundleMgr(root, onLoaded, onFailed);
    }

    public static T? Load<T>(string? name) where T : EngineObject => string.IsNullOrEmpty(name) ? null : Ready.Load<T>(name);

    /// <summary>For callers that know the kind only when they run, as templates do.</summary>
    public static EngineObject? Load(Type kind, string name)
    {
        if (!_byKind.TryGetValue(kind, out Func<string, EngineObject?>? load))
            _byKind[kind] = load = _loadAny.MakeGenericMethod(kind).CreateDelegate<Func<string, EngineObject?>>();
        return load(name);
    }

    /// <summary>Whether there is such an asset; nothing is loaded.</summary>
    public static bool Has(Type kind, string name) => _resLoader is AssetBundleMgr bundles && bundles.Has(GetFullPath(kind, name));

    private static EngineObject? LoadAny<T>(string name) where T : EngineObject => Load<T>(name);

    /// <summary>Calls back once in a later frame, with nothing when there is no such asset; the id is then -1.</summary>
    public static int AsyncLoad<T>(string objName, Action<T?> action) where T : EngineObject => Ready.AsyncLoad(objName, action);

    public static void UnloadAsset<T>(string? path, bool isForceUnload) where T : EngineObject
    {
        if (!string.IsNullOrEmpty(path)) Ready.UnloadAsset<T>(path, isForceUnload);
    }

    /// <summary>What has been made of the open files stays; they are read again when something else in them is needed.</summary>
    public static void GiveBackFiles() => (_resLoader as AssetBundleMgr)?.GiveBackFiles();

    /// <summary>All that was made of this kind stays only as long as somebody uses it.</summary>
    public static void Forget<T>() where T : EngineObject => (_resLoader as AssetBundleMgr)?.Forget<T>();

    public static void Destroy(Node? node)
    {
        if (EngineObject.Exists(node)) node.Destroy();
    }

    public static string GetFullPath<T>(string path) where T : EngineObject => GetFullPath(typeof(T), path);

    internal static string GetFullPath(Type type, string path)
    {
        if (AssetKind.Of(type) is { } kind) return $"{ResourcePath}{path}{kind.Extension}";
        Log.Error($"[程序: 错误类型没找见 {type.Name}]");
        return ResourcePath + path;
    }
}
