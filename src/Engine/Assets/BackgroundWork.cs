using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Work on another thread that a routine waits for. A fault in it gives no result and one line in the log.</summary>
public sealed class BackgroundWork<T> : IPending
{
    private readonly Task<T?> _task;

    public BackgroundWork(Func<T?> work)
    {
        _task = Task.Run(work);
        // A stepped clock must not depend on how fast other threads are.
        if (Background.IsStepped) Task.WhenAny(_task).Wait();
    }

    public bool IsDone => _task.IsCompleted;

    public T? Result
    {
        get
        {
            if (_task.IsCompletedSuccessfully) return _task.Result;
            if (_task.Exception is { } fault) Log.Error("Work in the background failed", fault.InnerException ?? fault);
            return default;
        }
    }
}

public static class Background
{
    /// <summary>Ends all background work before the frame goes on: for tests and tools.</summary>
    public static bool IsStepped { get; set; }
}
