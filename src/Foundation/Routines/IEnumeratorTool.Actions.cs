namespace Valley.Foundation;

public static partial class IEnumeratorTool
{
    private static readonly Queue<ActionTask> actionTaskQueue = new();
    private static readonly Queue<ActionTask> actionTaskQueueImmediately = new();

    /// <summary>Runs it on the main thread; of these only one runs in a frame. Any thread may call.</summary>
    public static void ExecAction(Action action, Action? callback = null) => Add(actionTaskQueue, action, callback);

    /// <summary>Runs it on the main thread in the next frame. Any thread may call.</summary>
    public static void ExecActionImmediately(Action action, Action? callback = null) => Add(actionTaskQueueImmediately, action, callback);

    private static void RunActions()
    {
        while (TryTake(actionTaskQueueImmediately, out ActionTask task)) task.Run();
        if (TryTake(actionTaskQueue, out ActionTask next)) next.Run();
    }

    private static void ForgetActions()
    {
        lock (actionTaskQueue) actionTaskQueue.Clear();
        lock (actionTaskQueueImmediately) actionTaskQueueImmediately.Clear();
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
