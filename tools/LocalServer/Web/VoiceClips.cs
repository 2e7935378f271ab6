using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;

namespace Valley.Servers;

/// <summary>Keeps what players say to each other, as long as the server runs.</summary>
internal sealed class VoiceClips
{
    private const int MostKept = 200;

    private readonly ConcurrentDictionary<string, byte[]> _clips = [];

    public byte[]? Find(PathString path) => path.StartsWithSegments("/files", out PathString id) && id.HasValue ? _clips.GetValueOrDefault(id.Value![1..]) : null;

    public async Task Take(HttpRequest request)
    {
        IFormCollection form = await request.ReadFormAsync(request.HttpContext.RequestAborted).ConfigureAwait(false);
        string id = form["fileName"].ToString();
        bool isName = id != "" && id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
        if (!isName || form.Files.Count == 0 || _clips.Count >= MostKept)
        {
            request.HttpContext.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using MemoryStream clip = new();
        await form.Files[0].CopyToAsync(clip, request.HttpContext.RequestAborted).ConfigureAwait(false);
        _clips[id] = clip.ToArray();
    }
}
