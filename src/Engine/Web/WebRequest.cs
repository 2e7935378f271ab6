using System.Text;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// A request that a routine can wait for. An answer that tells of an error is a failure like a lost connection.
/// </summary>
public sealed class WebRequest : IPending
{
    private static readonly HttpClient _client = new() { Timeout = Timeout.InfiniteTimeSpan };

    private readonly HttpRequestMessage _message;
    private Task<byte[]>? _answer;

    private WebRequest(HttpMethod method, string address) => _message = new HttpRequestMessage(method, address);

    /// <summary>Seconds until the request gives up; 0 waits for ever.</summary>
    public int TimeoutSeconds { get; set; }

    public bool IsDone => _answer is { IsCompleted: true };

    /// <summary>What went wrong, or nothing.</summary>
    public string? Error { get; private set; }

    public byte[] Bytes => Error is null && _answer is { IsCompletedSuccessfully: true } ? _answer.Result : [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>From 0 to 1 as far as the server tells the length.</summary>
    public float Progress { get; private set; }

    public static WebRequest Get(string address) => new(HttpMethod.Get, address);

    public static WebRequest Post(string address, byte[] body, string contentType)
    {
        WebRequest request = new(HttpMethod.Post, address);
        request._message.Content = new ByteArrayContent(body);
        request._message.Content.Headers.TryAddWithoutValidation("Content-Type", contentType);
        return request;
    }

    public WebRequest SetHeader(string name, string value)
    {
        _message.Headers.TryAddWithoutValidation(name, value);
        return this;
    }

    public WebRequest Send()
    {
        _answer = Fetch();
        return this;
    }

    private async Task<byte[]> Fetch()
    {
        using CancellationTokenSource time = TimeoutSeconds > 0 ? new(TimeSpan.FromSeconds(TimeoutSeconds)) : new();
        try
        {
            using HttpResponseMessage answer = await _client.SendAsync(_message, HttpCompletionOption.ResponseHeadersRead, time.Token);
            if (!answer.IsSuccessStatusCode) Error = $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
            return await Read(answer.Content, time.Token);
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or IOException or InvalidOperationException or NotSupportedException)
        {
            Error = fault is OperationCanceledException ? "The server did not answer in time" : fault.Message;
            return [];
        }
    }

    private async Task<byte[]> Read(HttpContent content, CancellationToken time)
    {
        await using Stream stream = await content.ReadAsStreamAsync(time);
        using MemoryStream all = new();
        byte[] part = new byte[64 << 10];
        for (int count = await stream.ReadAsync(part, time); count > 0; count = await stream.ReadAsync(part, time))
        {
            all.Write(part, 0, count);
            if (content.Headers.ContentLength is > 0 and { } length) Progress = (float)all.Length / length;
        }
        Progress = 1;
        return all.ToArray();
    }
}
