/*
 * Static entrance to the loader in Ready, which does the loading and cancelling; only the path
 * handling is done here.
 */
namespace Valley.Engine;

public static partial class BResources
{
    public static Sprite? Load(string path, string subpath) => Ready.Load(path, subpath);

    public static List<int> AsyncLoadAll<T>(List<string> assetsPaths, Action<Dictionary<string, T?>> onLoadEnd,
        Action<int, int>? onProcess = null) where T : EngineObject => Ready.AsyncLoadAll(assetsPaths, onLoadEnd, onProcess);

    public static void LoadCancel(int id) => Ready.LoadCancel(id);

    public static void LoadCancel(List<int>? ids)
    {
        foreach (int id in ids ?? []) LoadCancel(id);
    }

    public static void LoadCancel() => Ready.LoadCalcelAll();

    public static void UnloadAsset(string? path, bool isForceUnload)
    {
        if (string.IsNullOrEmpty(path)) return;
        // "UI/Windows/Bag" is released as "UI/Windows/Bag.prefab"; other paths must already carry
        // their full name.
        Ready.UnloadAsset(path.Contains("Windows") ? $"{path}.prefab" : path, isForceUnload);
    }

    public static string? GetRuntimeRelativePath(string path)
    {
        // Cuts at the first dot, so "a/b.c.png" becomes "a/b"; when nothing but blanks is left the
        // result is null.
        string name = path.Split('.')[0];
        if (name.StartsWith(ResourcePath, StringComparison.Ordinal)) name = name.Replace(ResourcePath, "");
        return string.IsNullOrWhiteSpace(name) ? null : name;
    }
}
