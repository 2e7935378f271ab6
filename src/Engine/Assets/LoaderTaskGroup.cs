using Valley.Foundation;

namespace Valley.Engine;

public enum LoadAssetState { Success, Fail, IsLoding }

/// <summary>One bundle that a load needs.</summary>
public sealed record LoaderTaskData(string ResourcePath, Type LoadType);

/// <summary>Reads one bundle and hands out the asset of that name when the load wants it.</summary>
public delegate void LoderFunc(string name, bool isLoadObj, Action<LoadAssetState, EngineObject?> callback);

public delegate void OnTaskCompleteCallback(string name, EngineObject? obj);

/// <summary>
/// One asynchronous load: a few bundles at a time, the asset's own bundle strictly last, one call back at the end.
/// </summary>
public sealed class LoaderTaskGroup
{
    private readonly int _asyncTaskMaxNum;
    private readonly List<LoaderTaskData> _taskList;
    private readonly LoderFunc _loadAssetAction;
    private readonly Dictionary<string, EngineObject?> _objectsMap = [];
    private OnTaskCompleteCallback _onTaskCompleteCallback;
    private int _curDoTaskNum;
    private bool _isStopped;

    public LoaderTaskGroup(string mainAsset, int asyncTaskMaxNum, List<LoaderTaskData> taskList, LoderFunc loadAssetAction,
        OnTaskCompleteCallback onTaskCompleteCallback)
    {
        MainAsset = mainAsset;
        TaskQueueNum = taskList.Count;
        _asyncTaskMaxNum = asyncTaskMaxNum;
        _taskList = taskList;
        _loadAssetAction = loadAssetAction;
        _onTaskCompleteCallback = onTaskCompleteCallback;
    }

    public int Id { get; set; }

    public bool IsComplete { get; set; }

    public int TaskQueueNum { get; set; }

    public string MainAsset { get; set; }

    public void AddCompleteCallback(OnTaskCompleteCallback callback) => _onTaskCompleteCallback += callback;

    public void Stop() => _isStopped = true;

    public void DoNextTask()
    {
        while (!_isStopped && _curDoTaskNum < _asyncTaskMaxNum && TakeTask() is { } task)
        {
            _curDoTaskNum++;
            _loadAssetAction(task.ResourcePath, task.ResourcePath == MainAsset, (state, it) => Report(task, state, it));
        }
    }

    public void OnTaskComplete(string resPath, EngineObject? obj)
    {
        _objectsMap[resPath] = obj;
        if (_isStopped) return;
        if (_objectsMap.Count < TaskQueueNum)
        {
            DoNextTask();
            return;
        }
        IsComplete = true;
        // The next load waits for the end of this one, whatever its caller does with it.
        foreach (OnTaskCompleteCallback callback in Delegate.EnumerateInvocationList(_onTaskCompleteCallback))
            Foreign.Run(() => callback(MainAsset, _objectsMap[MainAsset]));
    }

    /// <summary>The next bundle to read; the main one only when all others have reported.</summary>
    private LoaderTaskData? TakeTask()
    {
        int at = _taskList.FindIndex(task => task.ResourcePath != MainAsset || _objectsMap.Count + 1 == TaskQueueNum);
        if (at < 0) return null;
        LoaderTaskData task = _taskList[at];
        _taskList.RemoveAt(at);
        return task;
    }

    private void Report(LoaderTaskData task, LoadAssetState state, EngineObject? it)
    {
        _curDoTaskNum--;
        if (state != LoadAssetState.IsLoding)
        {
            OnTaskComplete(task.ResourcePath, it);
            return;
        }
        // Somebody else reads that bundle at this moment: by the next frame it may be open.
        _taskList.Insert(0, task);
        Tweens.After(0, DoNextTask).InRealTime();
    }
}
