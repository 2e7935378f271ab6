using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Valley.Servers;

/// <summary>Keeps the last that players have said to each other.</summary>
internal sealed class VoiceClips
{
    /// <summary>The half minute that the game records at most takes less.</summary>
    private const int LargestUpload = 1 << 20;

    private const int MostKept = 50;

    private readonly ConcurrentDictionary<string, byte[]> _clips = [];
    private readonly ConcurrentQueue<string> _order = [];

    public byte[]? Find(PathString path) => path.StartsWithSegments("/files", out PathString id) && id.HasValue ? _clips.GetValueOrDefault(id.Value![1..]) : null;

    public async Task Take(HttpRequest request)
    {
        // The game sends no key with a clip. Other people's pages could do the same, but browsers say whose page it is.
        if (request.Headers.Origin.Count > 0 || await ReadForm(request).ConfigureAwait(false) is not { } form)
        {
            request.HttpContext.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        string id = form["fileName"].ToString();
        bool isName = id != "" && id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
        if (!isName || form.Files.Count == 0)
        {
            request.HttpContext.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using MemoryStream clip = new();
        await form.Files[0].CopyToAsync(clip, request.HttpContext.RequestAborted).ConfigureAwait(false);
        _clips[id] = clip.ToArray();
        _order.Enqueue(id);
        while (_order.Count > MostKept && _order.TryDequeue(out string? oldest)) _clips.TryRemove(oldest, out _);
    }

    /// <summary>Nothing for an upload that is none, is too large, or breaks off.</summary>
    private static async Task<IFormCollection?> ReadForm(HttpRequest request)
    {
        request.HttpContext.Features.Get<IHttpMaxRequestBodySizeFeature>()!.MaxRequestBodySize = LargestUpload;
        try
        {
            return await request.ReadFormAsync(request.HttpContext.RequestAborted).ConfigureAwait(false);
        }
        catch (Exception fault) when (fault is InvalidOperationException or IOException or InvalidDataException)
        {
            return null;
        }
    }
}
