using Valley.Foundation;

namespace Valley.Net;

/// <summary>One transfer of a layer. Cookies and repeated tries are told, but nothing acts on them yet.</summary>
public interface IHttpTask
{
    string Url { get; }

    bool IsGetCookie { get; }

    int RetryCount { get; }

    internal Task Run(HttpClient client);
}

/// <summary>Tells the answer's body.</summary>
public sealed record GetTask(string Url, Action<byte[]> CallBack, bool IsGetCookie = false, int RetryCount = 0) : IHttpTask
{
    async Task IHttpTask.Run(HttpClient client) => CallBack(await client.DownloadData(Url));
}

/// <summary>Tells an empty body once the file lies there.</summary>
public sealed record GetFileTask(string Url, string FileSavePath, Action<byte[]> CallBack, bool IsGetCookie = false, int RetryCount = 0) : IHttpTask
{
    async Task IHttpTask.Run(HttpClient client)
    {
        await client.DownloadFile(Url, FileSavePath);
        CallBack([]);
    }
}

/// <summary>Sends a text, or any other object as JSON.</summary>
public sealed record PostTask(string Url, object Data, Action<byte[]> CallBack, bool IsGetCookie = false, int RetryCount = 0) : IHttpTask
{
    public string UpLoadData { get; } = Data as string ?? Json.Write(Data);

    async Task IHttpTask.Run(HttpClient client) => CallBack(await client.UploadText(Url, UpLoadData));
}

/// <summary>Sends a file as the part "file" of a form.</summary>
public sealed record PostFileTask(string Url, string FilePath, Action<byte[]> CallBack, bool IsGetCookie = false, int RetryCount = 0) : IHttpTask
{
    async Task IHttpTask.Run(HttpClient client)
    {
        HttpWebForm form = new();
        form.AddFileValue("file", FilePath, "application/octet-stream");
        CallBack(await form.Upload(Url));
    }
}
