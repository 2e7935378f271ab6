using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Brings this machine's files up to the state of the file server: removes art that is no longer listed, fetches what is
/// new by its hash, then list, tables and code where their versions rose. One update runs at a time.
/// </summary>
public static class VersionContorller
{
    private const string Database = "Local.db", Manifest = "Art/Config.json", Module = "Hotfix/hotfix.dll";

    private static string server = "", local = "";
    private static Action<string> report = _ => { };
    private static bool isWhole;

    public static Action? OnComponlete { get; set; }

    /// <summary>Told the versions of art, code and tables as soon as the server has answered.</summary>
    public static Action<double, double, double>? OnServerVersionConfigDownComponlete { get; set; }

    private static string Platform => QNUtils.GetPlatformPath();

    private static string ConfigName => $"{Platform}_VersionConfig.json";

    public static void Start(UpdateMode mode, string serverConfigPath, string localConfigPath, Action<float, float> onProcess, Action<string> onError)
    {
        (server, local) = ($"{serverConfigPath}/{Platform}", $"{localConfigPath}/{Platform}");
        isWhole = true;
        report = fault =>
        {
            isWhole = false;
            onError(fault);
        };
        IEnumeratorTool.StartRoutine(IE_Start(mode, onProcess));
    }

    public static List<AssetItem>? DeleteRes(AssetConfig? local, AssetConfig server)
    {
        if (local is null)
        {
            BDebug.Log("此次更新没有找到local  VersionConfig.json文件,将进行全量下载", LogType.UI);
            return null;
        }
        HashSet<AssetItem> wanted = [.. server.Assets];
        List<AssetItem> deleted = local.Platfrom != server.Platfrom ? [] : [.. local.Assets.Where(item => item.IsSafe && !wanted.Contains(item))];
        foreach (AssetItem item in deleted)
        {
            File.Delete(PathOf(item));
            BDebug.LogFormat("被删除废旧文件::{0}", LogType.UI, item.Name);
        }
        return deleted;
    }

    public static List<AssetItem> CompareVersionConfig(AssetConfig? local, AssetConfig server) => Missing(local, server, _ => false);

    public static List<AssetItem> Repair(AssetConfig? local, AssetConfig server) => Missing(local, server, item => !File.Exists(PathOf(item)));

    private static List<AssetItem> Missing(AssetConfig? local, AssetConfig server, Func<AssetItem, bool> isLost)
    {
        if (local is null) return server.Assets;
        if (local.Platfrom != server.Platfrom) return [];
        HashSet<AssetItem> known = [.. local.Assets];
        return [.. server.Assets.Where(item => !known.Contains(item) || (item.IsSafe && isLost(item)))];
    }

    private static string PathOf(AssetItem item) => $"{local}/Art/{item.Hash}";

    private static IEnumerator IE_Start(UpdateMode mode, Action<float, float> onProcess)
    {
        WebRequest request = WebRequest.Get($"{server}/{ConfigName}").Send();
        yield return request;
        if (request.Error is not null || AssetConfig.Read(request.Text) is not { } offered)
        {
            report(request.Error ?? ConfigName);
            yield break;
        }
        OnServerVersionConfigDownComponlete?.Invoke(offered.Version, offered.CodeVersion, offered.LocalDBVersion);
        string localConfig = $"{local}/{ConfigName}";
        AssetConfig? known = File.Exists(localConfig) ? AssetConfig.Read(File.ReadAllText(localConfig)) : null;

        DeleteRes(known, offered);
        List<AssetItem> wanted = mode == UpdateMode.Repair ? Repair(known, offered) : CompareVersionConfig(known, offered);
        for (int i = 0; i < wanted.Count; i++)
        {
            AssetItem item = wanted[i];
            if (item.IsSafe) yield return Fetch($"Art/{item.Hash}", fault => BDebug.LogError($"下载失败: + {fault}不存在文件::{item.Name} =>{item.Hash}", LogType.UI));
            onProcess(i, wanted.Count - 1);
        }
        if (known is null || offered.CodeVersion > known.CodeVersion) yield return Fetch(Module, report);
        yield return Fetch(Manifest, report);
        if (known is null || offered.LocalDBVersion > known.LocalDBVersion) yield return Fetch(Database, report);
        // What is written down as there is never fetched again.
        if (isWhole) FileHelper.WriteAllText(localConfig, request.Text);
        if (wanted.Count == 0) onProcess(1, 1);
        yield return null;
        BDebug.Log("更新完成------------------------", LogType.UI);
        OnComponlete?.Invoke();
    }

    private static IEnumerator Fetch(string file, Action<string> onError)
    {
        WebRequest request = WebRequest.Get($"{server}/{file}").Send();
        yield return request;
        if (request.Error is { } fault) onError(fault);
        else FileHelper.WriteAllBytes($"{local}/{file}", request.Bytes);
    }
}
