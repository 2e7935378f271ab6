using System.Text;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// A request that a routine can wait for. An answer that tells of an error is a failure like a lost connection.
/// </summary>
public sealed class WebRequest : IPending
{
    /// <summary>No file of the game comes near it; an answer without end must not fill the memory.</summary>
    private const int Longest = 256 << 20;

    /// <summary>A server that sends nothing for so long is taken for lost, however much it has sent before.</summary>
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(30);

    private static readonly HttpClient _client = new() { Timeout = Timeout.InfiniteTimeSpan };

    private readonly HttpRequestMessage _message;
    private Task<byte[]>? _answer;

    private WebRequest(HttpMethod method, string address) => _message = new HttpRequestMessage(method, address);

    /// <summary>Seconds until the request gives up; 0 waits as long as something comes.</summary>
    public int TimeoutSeconds { get; set; }

    /// <summary>An answer of more bytes is a failure.</summary>
    public int MostBytes { get; set; } = Longest;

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
        using CancellationTokenSource silence = CancellationTokenSource.CreateLinkedTokenSource(time.Token);
        silence.CancelAfter(_longestSilence);
        try
        {
            using HttpResponseMessage answer = await _client.SendAsync(_message, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            if (!answer.IsSuccessStatusCode) Error = $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
            return await Read(answer.Content, silence);
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or IOException or InvalidOperationException or NotSupportedException)
        {
            Error = fault is OperationCanceledException ? "The server did not answer in time" : fault.Message;
            return [];
        }
    }

    private async Task<byte[]> Read(HttpContent content, CancellationTokenSource silence)
    {
        await using Stream stream = await content.ReadAsStreamAsync(silence.Token);
        using MemoryStream all = new();
        byte[] part = new byte[64 << 10];
        while (await stream.ReadAsync(part, silence.Token) is var count and > 0)
        {
            silence.CancelAfter(_longestSilence);
            if (all.Length + count > MostBytes) throw new IOException("The answer is too long");
            all.Write(part, 0, count);
            if (content.Headers.ContentLength is > 0 and { } length) Progress = (float)all.Length / length;
        }
        Progress = 1;
        return all.ToArray();
    }
}
