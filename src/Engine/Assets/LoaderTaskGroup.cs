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
    private readonly int asyncTaskMaxNum;
    private readonly List<LoaderTaskData> taskList;
    private readonly LoderFunc loadAssetAction;
    private readonly Dictionary<string, EngineObject?> objectsMap = [];
    private OnTaskCompleteCallback onTaskCompleteCallback;
    private int curDoTaskNum;
    private bool isStop;

    public LoaderTaskGroup(string mainAsset, int asyncTaskMaxNum, List<LoaderTaskData> taskList, LoderFunc loadAssetAction,
        OnTaskCompleteCallback onTaskCompleteCallback)
    {
        MainAsset = mainAsset;
        TaskQueueNum = taskList.Count;
        this.asyncTaskMaxNum = asyncTaskMaxNum;
        this.taskList = taskList;
        this.loadAssetAction = loadAssetAction;
        this.onTaskCompleteCallback = onTaskCompleteCallback;
    }

    public int Id { get; set; }

    public bool IsComplete { get; set; }

    public int TaskQueueNum { get; set; }

    public string MainAsset { get; set; }

    public void AddCompleteCallback(OnTaskCompleteCallback callback) => onTaskCompleteCallback += callback;

    public void Stop() => isStop = true;

    public void DoNextTask()
    {
        while (!isStop && curDoTaskNum < asyncTaskMaxNum && TakeTask() is { } task)
        {
            curDoTaskNum++;
            loadAssetAction(task.ResourcePath, task.ResourcePath == MainAsset, (state, it) => Report(task, state, it));
        }
    }

    public void OnTaskComplete(string resPath, EngineObject? obj)
    {
        objectsMap[resPath] = obj;
        if (isStop) return;
        if (objectsMap.Count < TaskQueueNum)
        {
            DoNextTask();
            return;
        }
        IsComplete = true;
        onTaskCompleteCallback(MainAsset, objectsMap[MainAsset]);
    }

    /// <summary>The next bundle to read; the main one only when all others have reported.</summary>
    private LoaderTaskData? TakeTask()
    {
        int at = taskList.FindIndex(task => task.ResourcePath != MainAsset || objectsMap.Count + 1 == TaskQueueNum);
        if (at < 0) return null;
        LoaderTaskData task = taskList[at];
        taskList.RemoveAt(at);
        return task;
    }

    private void Report(LoaderTaskData task, LoadAssetState state, EngineObject? it)
    {
        curDoTaskNum--;
        if (state != LoadAssetState.IsLoding)
        {
            OnTaskComplete(task.ResourcePath, it);
            return;
        }
        // Somebody else reads that bundle at this moment: by the next frame it may be open.
        taskList.Insert(0, task);
        Tweens.After(0, DoNextTask).InRealTime();
    }
}
