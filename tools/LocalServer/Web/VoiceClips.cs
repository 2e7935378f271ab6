using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;

namespace Valley.Servers;

/// <summary>Keeps the last that players have said to each other.</summary>
internal sealed class VoiceClips
{
    private const int MostKept = 200;

    private readonly ConcurrentDictionary<string, byte[]> _clips = [];
    private readonly ConcurrentQueue<string> _order = [];

    public byte[]? Find(PathString path) => path.StartsWithSegments("/files", out PathString id) && id.HasValue ? _clips.GetValueOrDefault(id.Value![1..]) : null;

    public async Task Take(HttpRequest request)
    {
        if (await ReadForm(request).ConfigureAwait(false) is not { } form)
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

    /// <summary>Nothing for an upload that is none, or breaks off.</summary>
    private static async Task<IFormCollection?> ReadForm(HttpRequest request)
    {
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
