/*
 * Queues asynchronous loads as task groups and runs one group at a time. AsyncLoad turns a path
 * into its dependency hashes and appends a group; DoNextTask starts the first waiting group, whose
 * completion calls DoNextTask again. For each hash the group calls Read, which starts a routine
 * that opens the bundle on another thread and reports back. Opened bundles land in assetbundleMap,
 * which the synchronous loads share.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Loads that run behind the picture: one group after another, in the order asked for.</summary>
public sealed partial class AssetBundleMgr
{
    private const int MostAtOnce = 10;
    private const int UnknownPath = -1;

    private readonly List<LoaderTaskGroup> _allTaskGroupList = [];
    private readonly HashSet<string> _loadingBundles = [];
    private LoaderTaskGroup? _curDoTask;
    private int _taskIDCounter;

    /// <summary>Which form the bundle files have: known after the first one.</summary>
    public EnumEncryptionModeType AssetsEncryptionModeType { get; private set; } = EnumEncryptionModeType.None;

    public int AsyncLoad<T>(string path, Action<T?> callback) where T : EngineObject
    {
        if (Manifest.GetDirectDependenciesByName(BResources.GetFullPath<T>(path)) is not { } hashes)
        {
            // An unknown path gets its null by a zero-length tween, not within this call, and no
            // group is queued.
            Tweens.After(0, () => callback(null)).InRealTime();
            return UnknownPath;
        }
        int id = AddGroup<T>(hashes, (_, it) => callback(it as T));
        DoNextTask();
        return id;
    }

    public void AddTaskGroup(LoaderTaskGroup taskGroup) => _allTaskGroupList.Add(taskGroup);

    public void DoNextTask()
    {
        // A group still at work blocks the next one; its complete callback comes back here, so the
        // queue moves on without polling.
        if (_allTaskGroupList.Count == 0 || _curDoTask is { IsComplete: false }) return;
        LoaderTaskGroup group = _curDoTask = _allTaskGroupList[0];
        _allTaskGroupList.RemoveAt(0);
        BDebug.LogFormat(">>>>任务组|id:{0} 任务数:{1} - {2}", LogType.All, group.Id, group.TaskQueueNum,
            Manifest.GetManifestItemByHash(group.MainAsset)?.Name ?? "");
        group.AddCompleteCallback((_, _) => DoNextTask());
        group.DoNextTask();
    }

    private int AddGroup<T>(string[] hashes, OnTaskCompleteCallback callback) where T : EngineObject
    {
        List<LoaderTaskData> tasks = [.. hashes.Select(hash => new LoaderTaskData(hash, typeof(T)))];
        // The last hash is the asset itself, those before it are what it needs. Ids count up from
        // 0, so none of them is mistaken for UnknownPath.
        LoaderTaskGroup group = new(hashes[^1], MostAtOnce, tasks, Read, callback) { Id = _taskIDCounter++ };
        AddTaskGroup(group);
        return group.Id;

        void Read(string hash, bool isLoadObj, Action<LoadAssetState, EngineObject?> report) =>
            Routines.Start(null, IE_LoadAssetBundle(hash, typeof(T), isLoadObj, report));
    }

    private IEnumerator IE_LoadAssetBundle(string assetHash, Type type, bool isLoadObj, Action<LoadAssetState, EngineObject?> callback)
    {
        // Never within the call that asked: whoever loads relies on being called back in a later frame.
        yield return null;
        string hash = BundleOf(assetHash);
        if (_loadingBundles.Contains(hash))
        {
            // Another routine is reading this bundle: no second read starts and no use is counted
            // here.
            callback(LoadAssetState.IsLoding, null);
            yield break;
        }
        if (assetbundleMap.TryGetValue(hash, out AssetBundleWapper? open))
        {
            open.Use();
            callback(LoadAssetState.Success, Take());
            yield break;
        }
        _loadingBundles.Add(hash);
        BackgroundWork<AssetBundle?> reading = new(() => OpenFile(hash));
        yield return reading;
        _loadingBundles.Remove(hash);
        // A synchronous load may have opened the same bundle meanwhile; AddAssetBundle then
        // unloads this copy and counts a use of the one in the map.
        if (reading.Result is { } bundle) AddAssetBundle(hash, bundle);
        callback(reading.Result is null ? LoadAssetState.Fail : LoadAssetState.Success, Take());

        EngineObject? Take() => isLoadObj ? TakeOut(Manifest.GetManifestItemByHash(assetHash), assetHash, type) : null;
    }

    /// <summary>Only a bundle that could be read tells in which form the others are.</summary>
    private AssetBundle? OpenInKnownForm(string path)
    {
        // While the form is None this is false: offset 0 is tried first, then 64. After a prefixed
        // bundle has opened, 64 comes first. If both fail, the known form stays as it was.
        bool isPrefixed = AssetsEncryptionModeType == EnumEncryptionModeType.Release;
        return OpenAs(isPrefixed) ?? OpenAs(!isPrefixed);

        AssetBundle? OpenAs(bool prefixed)
        {
            AssetBundle? bundle = AssetBundle.Open(path, prefixed ? PrefixLength : 0);
            if (bundle is not null) AssetsEncryptionModeType = prefixed ? EnumEncryptionModeType.Release : EnumEncryptionModeType.Debug;
            return bundle;
        }
    }
}
