using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Brings this machine's files up to the state of the file server: removes art that is no longer listed, fetches what is
/// new by its hash, then list, tables and code where their versions rose. When the program itself is old, the new one comes
/// in place of all that. One update runs at a time.
/// </summary>
public static partial class VersionContorller
{
    private const string Database = "Local.db", Manifest = "Art/Config.json", Module = "Hotfix/hotfix.dll";

    private static string _server = "", _local = "";
    private static Action<string> _report = _ => { };
    private static bool _isWhole, _isReplaced;

    public static Action? OnComponlete { get; set; }

    /// <summary>Told the versions of art, code and tables as soon as the server has answered.</summary>
    public static Action<double, double, double>? OnServerVersionConfigDownComponlete { get; set; }

    private static string Platform => QNUtils.GetPlatformPath();

    private static string ConfigName => $"{Platform}_VersionConfig.json";

    public static void Start(UpdateMode mode, string serverConfigPath, string localConfigPath, Action<float, float> onProcess, Action<string> onError)
    {
        (_server, _local) = ($"{serverConfigPath}/{Platform}", $"{localConfigPath}/{Platform}");
        (_isWhole, _isReplaced) = (true, false);
        _report = fault =>
        {
            _isWhole = false;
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
        BDebug.LogFormat("被删除废旧文件数量是::{0}", LogType.UI, deleted.Count);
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

    private static string PathOf(AssetItem item) => $"{_local}/Art/{item.FileName}";

    private static IEnumerator IE_Start(UpdateMode mode, Action<float, float> onProcess)
    {
        BDebug.Log($"server:{_server}/{ConfigName}", LogType.UI);
        WebRequest request = WebRequest.Get($"{_server}/{ConfigName}").Send();
        yield return request;
        if (request.Error is not null || AssetConfig.Read(request.Text) is not { } offered)
        {
            _report(request.Error ?? ConfigName);
            yield break;
        }
        OnServerVersionConfigDownComponlete?.Invoke(offered.Version, offered.CodeVersion, offered.LocalDBVersion);
        // The files of a new program are not for the old one.
        if (ChenckAPKVersionUpdate(offered)) yield return FetchProgram(onProcess);
        if (!_isReplaced) yield return FetchFiles(mode, offered, request.Text, onProcess);
        yield return null;
        BDebug.Log("更新完成------------------------", LogType.UI);
        OnComponlete?.Invoke();
    }

    private static IEnumerator FetchFiles(UpdateMode mode, AssetConfig offered, string list, Action<float, float> onProcess)
    {
        string localConfig = $"{_local}/{ConfigName}";
        AssetConfig? known = File.Exists(localConfig) ? AssetConfig.Read(File.ReadAllText(localConfig)) : null;
        DeleteRes(known, offered);
        List<AssetItem> wanted = mode == UpdateMode.Repair ? Repair(known, offered) : CompareVersionConfig(known, offered);
        // Art that came with the program is found there: a first start need not fetch it once more.
        wanted = wanted.FindAll(item => !File.Exists($"{Folders.Packaged}/{Platform}/Art/{item.Hash}"));
        for (int i = 0; i < wanted.Count; i++)
        {
            AssetItem item = wanted[i];
            if (item.IsSafe) yield return Fetch($"Art/{item.Hash}", PathOf(item), fault => BDebug.LogError($"下载失败: + {fault}不存在文件::{item.Name} =>{item.Hash}", LogType.UI));
            onProcess(i, wanted.Count - 1);
        }
        // Without a digest it would never run.
        if (offered.CodeDigest != "" && (known is null || offered.CodeVersion > known.CodeVersion)) yield return Fetch(Module);
        yield return Fetch(Manifest);
        if (known is null || offered.LocalDBVersion > known.LocalDBVersion) yield return Fetch(Database);
        // What is written down as there is never fetched again.
        if (_isWhole) FileHelper.WriteAllText(localConfig, list);
        if (wanted.Count > 0) yield break;
        BDebug.Log("不用更新", LogType.UI);
        onProcess(1, 1);
    }

    private static IEnumerator Fetch(string file) => Fetch(file, $"{_local}/{file}", _report);

    private static IEnumerator Fetch(string file, string path, Action<string> onError)
    {
        WebRequest request = WebRequest.Get($"{_server}/{file}").Send();
        yield return request;
        if (request.Error is { } fault) onError(fault);
        else FileHelper.WriteAllBytes(path, request.Bytes);
    }
}
