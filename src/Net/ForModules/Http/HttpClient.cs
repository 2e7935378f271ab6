/*
 * Gets and posts whole bodies through one System.Net.Http.HttpClient that all instances share.
 * Headers and the count of running transfers belong to the instance, and HttpMgr reads IsBusy
 * before it hands one out again. Downloads and uploads all end in Transfer, which throws for a
 * status that tells no success.
 */
using System.Text;

namespace Valley.Net;

/// <summary>Transfers whole bodies, one at a time; each gives up after eight seconds.</summary>
public sealed class HttpClient
{
    private static readonly System.Net.Http.HttpClient _connection = new() { Timeout = TimeSpan.FromMilliseconds(8000) };

    private readonly Dictionary<string, string> _headers = [];
    private int _running;

    public bool IsBusy => Volatile.Read(ref _running) > 0;

    /// <summary>
    /// Stays for all later transfers of this instance; the same name again replaces the value.
    /// </summary>
    public void SetHeader(string name, string value) => _headers[name] = value;

    public Task<byte[]> DownloadData(string url) => Transfer(HttpMethod.Get, url, null);

    /// <summary>The file appears once all of it has arrived.</summary>
    public async Task DownloadFile(string url, string path) => Foundation.FileHelper.WriteAllBytes(path, await DownloadData(url));

    public Task<byte[]> UploadText(string url, string text) => Transfer(HttpMethod.Post, url, Encoding.UTF8.GetBytes(text));

    private async Task<byte[]> Transfer(HttpMethod method, string url, byte[]? body)
    {
        // Runs before the first await, so IsBusy is already true when the caller gets the task.
        Interlocked.Increment(ref _running);
        try
        {
            using HttpRequestMessage request = new(method, url);
            if (body is not null) request.Content = new ByteArrayContent(body);
            foreach ((string name, string value) in _headers)
            {
                // The request refuses headers that describe a body, such as Content-Type, so they
                // go to the content; a GET has none and drops them.
                if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content?.Headers.TryAddWithoutValidation(name, value);
            }
            using HttpResponseMessage answer = await _connection.SendAsync(request);
            return await answer.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
        }
        finally
        {
            Interlocked.Decrement(ref _running);
        }
    }
}
