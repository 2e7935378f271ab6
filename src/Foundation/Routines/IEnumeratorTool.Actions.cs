namespace Valley.Foundation;

public static partial class IEnumeratorTool
{
    private static readonly Queue<ActionTask> _actionTaskQueue = new();
    private static readonly Queue<ActionTask> _actionTaskQueueImmediately = new();

    /// <summary>Runs it on the main thread; of these only one runs in a frame. Any thread may call.</summary>
    public static void ExecAction(Action action, Action? callback = null) => Add(_actionTaskQueue, action, callback);

    /// <summary>Runs it on the main thread in the next frame. Any thread may call.</summary>
    public static void ExecActionImmediately(Action action, Action? callback = null) => Add(_actionTaskQueueImmediately, action, callback);

    private static void RunActions()
    {
        while (TryTake(_actionTaskQueueImmediately, out ActionTask task)) task.Run();
        if (TryTake(_actionTaskQueue, out ActionTask next)) next.Run();
    }

    private static void ForgetActions()
    {
        lock (_actionTaskQueue) _actionTaskQueue.Clear();
        lock (_actionTaskQueueImmediately) _actionTaskQueueImmediately.Clear();
    }

    // The lock is never held while a task runs, because a task may queue more.
    private static void Add(Queue<ActionTask> queue, Action action, Action? callback)
    {
        lock (queue) queue.Enqueue(new ActionTask(action, callback));
    }

    private static bool TryTake(Queue<ActionTask> queue, out ActionTask task)
    {
        lock (queue) return queue.TryDequeue(out task);
    }
}
