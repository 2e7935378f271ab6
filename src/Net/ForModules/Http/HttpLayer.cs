namespace Valley.Net;

/// <summary>Transfers one after another. A failed one ends the run with its error.</summary>
public sealed class HttpLayer
{
    private readonly HttpClient _client = new();
    private readonly Queue<IHttpTask> _tasks = new();
    private IHttpTask? _curTask;

    /// <summary>Starts at once when the layer is idle.</summary>
    public Task Add(IHttpTask task)
    {
        _tasks.Enqueue(task);
        return _curTask is null ? DoNext() : Task.CompletedTask;
    }

    public async Task DoTask(IHttpTask task)
    {
        try
        {
            await task.Run(_client);
        }
        catch
        {
            _curTask = null;
            throw;
        }
        await DoNext();
    }

    public Task DoNext() => _tasks.TryDequeue(out _curTask) ? DoTask(_curTask) : Task.CompletedTask;
}
