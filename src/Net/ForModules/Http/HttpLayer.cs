namespace Valley.Net;

/// <summary>Transfers one after another. A failed one ends the run with its error.</summary>
public sealed class HttpLayer
{
    private readonly HttpClient client = new();
    private readonly Queue<IHttpTask> httpTaskQue = new();
    private IHttpTask? curTask;

    /// <summary>Starts at once when the layer is idle.</summary>
    public Task Add(IHttpTask task)
    {
        httpTaskQue.Enqueue(task);
        return curTask is null ? DoNext() : Task.CompletedTask;
    }

    public async Task DoTask(IHttpTask task)
    {
        try
        {
            await task.Run(client);
        }
        catch
        {
            curTask = null;
            throw;
        }
        await DoNext();
    }

    public Task DoNext() => httpTaskQue.TryDequeue(out curTask) ? DoTask(curTask) : Task.CompletedTask;
}
