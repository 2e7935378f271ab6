using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// Small things from the web. Each picture is fetched once per device and decoded once per run.
/// </summary>
public sealed partial class ResourceLoad : Behaviour
{
    private const int LargestThing = 16 << 20;

    private static ResourceLoad? _instance;

    private readonly Dictionary<string, Texture> _pictures = [];

    /// <summary>Made on its first use, and anew when its object is gone.</summary>
    public static ResourceLoad Instance => Exists(_instance) ? _instance! : _instance = Make();

    /// <summary>Never called for a picture that can't be had.</summary>
    public void WebquestGet(string url, Action<bool, string, Sprite> actionResult) =>
        StartRoutine(LoadImage(url, picture => actionResult(true, "", texture2sprite(picture))));

    /// <summary>From memory, else from the device, else from the web.</summary>
    public IEnumerator LoadImage(string url, Action<Texture> loadEnd)
    {
        if (_pictures.TryGetValue(url, out Texture? known))
        {
            loadEnd(known);
            yield break;
        }
        if (PictureCache.Read(url) is { } kept)
        {
            _pictures[url] = kept;
            loadEnd(kept);
            yield break;
        }
        yield return DownloadImage(url, (hasCome, picture) =>
        {
            if (!hasCome) return;
            _pictures.TryAdd(url, picture!);
            loadEnd(picture!);
            PictureCache.Save2LocalPath(url, picture!);
        });
    }

    public static IEnumerator DownloadImage(string url, Action<bool, Texture?> downloadEnd)
    {
        WebRequest request = Ask(WebRequest.Get(url));
        yield return request;
        Texture? picture = request.Error is null ? PictureFile.Read(request.Bytes) : null;
        if (picture is null) Log.Info($"{url}: {request.Error ?? "no picture"}");
        downloadEnd(picture is not null, picture);
    }

    public static Sprite texture2sprite(Texture texture) => new(texture);

    private static ResourceLoad Make()
    {
        Node node = new("Singleton");
        Scenes.Keep(node);
        return node.GetOrAdd<ResourceLoad>();
    }

    /// <summary>The addresses come from the server's news: nobody knows what answers there.</summary>
    private static WebRequest Ask(WebRequest request)
    {
        request.MostBytes = LargestThing;
        return request.Send();
    }
}
