using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Brings this machine's files up to the state of the file server. All that is new is fetched beside the old and compared
/// with its digest; only when nothing is missing does it take the old one's place, and what is no longer listed goes last.
/// An update that breaks off anywhere has changed nothing: then the player plays with what he has, if the server's battles
/// go by the same rules. One runs at a time.
/// </summary>
public static partial class VersionContorller
{
    private const string Database = "Local.db", Manifest = "Art/Config.json", Module = "Hotfix/hotfix.dll";

    /// <summary>The ending of a file that has arrived and waits for the others.</summary>
    private const string Arrived = ".new";

    private static string _server = "", _local = "";
    private static bool _isRunning;
    private static string? _fault;

    /// <summary>Whether module and tables are those of the server. Others fight beside him, who need the same; pictures may be older.</summary>
    private static bool _hasSameRules;

    public static Action? OnComponlete { get; set; }

    /// <summary>Told the versions of art, code and tables as soon as the server has answered.</summary>
    public static Action<double, double, double>? OnServerVersionConfigDownComponlete { get; set; }

    private static string Platform => QNUtils.GetPlatformPath();

    private static string ConfigName => $"{Platform}_VersionConfig.json";

    /// <param name="onError">Told once, at the end, what went wrong; <see cref="OnComponlete"/> doesn't come then.</param>
    public static void Start(UpdateMode mode, string serverConfigPath, string localConfigPath, Action<float, float> onProcess, Action<string> onError)
    {
        if (_isRunning) return;
        (_server, _local) = ($"{serverConfigPath}/{Platform}", $"{localConfigPath}/{Platform}");
        (_isRunning, _isReplaced, _hasSameRules, _fault) = (true, false, false, null);
        IEnumeratorTool.StartRoutine(IE_Start(mode, onProcess, onError));
    }

    public static List<AssetItem>? DeleteRes(AssetConfig? local, AssetConfig server)
    {
        if (local is null)
        {
            BDebug.Log("此次更新没有找到local  VersionConfig.json文件,将进行全量下载", LogType.UI);
            return null;
        }
        // By file: the same art may go on under another name.
        HashSet<string> wanted = [.. server.Assets.Select(item => item.FileName)];
        List<AssetItem> deleted = local.Platfrom != server.Platfrom ? [] : [.. local.Assets.Where(item => item.IsSafe && !wanted.Contains(item.FileName))];
        BDebug.LogFormat("被删除废旧文件数量是::{0}", LogType.UI, deleted.Count);
        foreach (AssetItem item in deleted)
        {
            // Another game may still show it.
            FileHelper.Try(() => File.Delete(PathOf(item)));
            BDebug.LogFormat("被删除废旧文件::{0}", LogType.UI, item.Name);
        }
        return deleted;
    }

    public static List<AssetItem> CompareVersionConfig(AssetConfig? local, AssetConfig server) => Missing(local, server, _ => false);

    public static List<AssetItem> Repair(AssetConfig? local, AssetConfig server) => Missing(local, server, item => !item.IsAt(PathOf(item)));

    private static List<AssetItem> Missing(AssetConfig? local, AssetConfig server, Func<AssetItem, bool> isLost)
    {
        if (local is null) return server.Assets;
        if (local.Platfrom != server.Platfrom) return [];
        HashSet<AssetItem> known = [.. local.Assets];
        return [.. server.Assets.Where(item => !known.Contains(item) || (item.IsSafe && isLost(item)))];
    }

    private static string PathOf(AssetItem item) => $"{_local}/Art/{item.FileName}";

    private static IEnumerator IE_Start(UpdateMode mode, Action<float, float> onProcess, Action<string> onError)
    {
        yield return UntilFault(Update(mode, onProcess));
        _turn?.Dispose();
        _isRunning = false;
        if (_fault is { } fault && !_hasSameRules)
        {
            onError(fault);
            yield break;
        }
        BDebug.Log("更新完成------------------------", LogType.UI);
        OnComponlete?.Invoke();
    }

    /// <summary>Whatever stops an update, the player is told at its end.</summary>
    private static IEnumerator UntilFault(IEnumerator steps)
    {
        while (Next(steps)) yield return steps.Current is IEnumerator inner ? UntilFault(inner) : steps.Current;
    }

    private static bool Next(IEnumerator steps)
    {
        try
        {
            return _fault is null && steps.MoveNext();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            BDebug.LogError($"下载失败: + {fault.Message}", LogType.UI);
            _fault = fault.Message;
            return false;
        }
        catch (Exception fault)
        {
            Log.Error($"{ConfigName} can't be followed", fault);
            _fault = ConfigName;
            return false;
        }
    }

    private static IEnumerator Update(UpdateMode mode, Action<float, float> onProcess)
    {
        yield return TakeTurn();
        BDebug.Log($"server:{_server}/{ConfigName}", LogType.UI);
        WebRequest request = WebRequest.Get($"{_server}/{ConfigName}").Send();
        yield return request;
        if (request.Error is not null || AssetConfig.Read(request.Text) is not { } offered) throw new IOException(request.Error ?? ConfigName);
        OnServerVersionConfigDownComponlete?.Invoke(offered.Version, offered.CodeVersion, offered.LocalDBVersion);
        // The files of a new program are not for the old one.
        if (ChenckAPKVersionUpdate(offered)) yield return ReplaceProgram(onProcess);
        if (!_isReplaced) yield return FetchFiles(mode, offered, request.Text, onProcess);
        yield return null;
    }

    private static IEnumerator FetchFiles(UpdateMode mode, AssetConfig offered, string list, Action<float, float> onProcess)
    {
        AssetConfig? known = AssetConfig.At($"{_local}/{ConfigName}");
        // Without a digest a module would never run.
        bool hasModule = offered.CodeDigest == "" || IsThere(Module, offered.CodeDigest, offered.CodeVersion, known?.CodeVersion);
        bool hasTables = IsThere(Database, offered.LocalDBDigest, offered.LocalDBVersion, known?.LocalDBVersion);
        _hasSameRules = hasModule && hasTables;
        List<AssetItem> wanted = mode == UpdateMode.Repair ? Repair(known, offered) : CompareVersionConfig(known, offered);
        // What came with the program, or with an update that broke off, need not come once more.
        wanted = wanted.FindAll(item => !File.Exists($"{Folders.Packaged}/{Platform}/Art/{item.Hash}") && !(item.IsSafe && item.IsWhole(PathOf(item))));
        for (int i = 0; i < wanted.Count; i++)
        {
            AssetItem item = wanted[i];
            if (item.IsSafe) yield return Fetch($"Art/{item.Hash}", PathOf(item), item.Fits);
            else BDebug.LogError($"下载失败: + 不存在文件::{item.Name} =>{item.Hash}", LogType.UI);
            onProcess(i, wanted.Count - 1);
        }
        List<string> arrived = [];
        if (!hasModule) yield return FetchBeside(Module, offered.CodeDigest, arrived);
        yield return FetchBeside(Manifest, offered.ManifestDigest, arrived);
        if (!hasTables) yield return FetchBeside(Database, offered.LocalDBDigest, arrived);
        TakeOver(arrived, list, known, offered);
        if (wanted.Count > 0) yield break;
        BDebug.Log("不用更新", LogType.UI);
        onProcess(1, 1);
    }

    /// <summary>
    /// A publisher may go back to an earlier file, or to the one that came with the program: the digest tells, and the
    /// version only where the server gives none.
    /// </summary>
    private static bool IsThere(string file, string digest, double offered, double? known)
    {
        string own = $"{_local}/{file}";
        if (digest == "") return File.Exists(own) && offered <= known;
        string used = File.Exists(own) ? own : $"{Folders.Packaged}/{Platform}/{file}";
        return File.Exists(used) && AssetConfig.IsDigest(digest, File.ReadAllBytes(used));
    }

    /// <summary>
    /// The list comes after what it tells of, so that a program that ends in between fetches once more. It lies on the disk
    /// before: from the first move on nothing needs room.
    /// </summary>
    private static void TakeOver(List<string> arrived, string list, AssetConfig? known, AssetConfig offered)
    {
        FileHelper.WriteAllText($"{_local}/{ConfigName}{Arrived}", list);
        foreach (string file in arrived.Append(ConfigName)) File.Move($"{_local}/{file}{Arrived}", $"{_local}/{file}", overwrite: true);
        DeleteRes(known, offered);
    }

    private static IEnumerator FetchBeside(string file, string digest, List<string> arrived)
    {
        yield return Fetch(file, $"{_local}/{file}{Arrived}", bytes => digest == "" || AssetConfig.IsDigest(digest, bytes));
        arrived.Add(file);
    }

    private static IEnumerator Fetch(string file, string path, Func<byte[], bool> isRight)
    {
        WebRequest request = WebRequest.Get($"{_server}/{file}").Send();
        yield return request;
        if (request.Error is { } fault) throw new IOException($"{file}: {fault}");
        if (!isRight(request.Bytes)) throw new IOException($"{file} did not arrive whole");
        FileHelper.WriteAllBytes(path, request.Bytes);
    }
}
