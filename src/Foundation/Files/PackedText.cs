using System.IO.Compression;

namespace Valley.Foundation;

/// <summary>Reads a text out of the packed art without the engine's bundles: for programs that show nothing.</summary>
public static class PackedText
{
    /// <param name="content">The packed folder.</param>
    /// <param name="path">A resource path, such as "MapConfig/map_json_1".</param>
    public static string Read(string content, string path)
    {
        string art = Path.Combine(content, QNUtils.GetPlatformPath(), "Art");
        string name = $"Assets/ResourceArt/Runtime/{path}.txt";
        List<ListedArt> list = Json.Read<List<ListedArt>>(File.ReadAllText(Path.Combine(art, "Config.json")))!;
        string hash = list.Find(item => item.Name == name)?.Hash ?? throw new FileNotFoundException(name);
        using ZipArchive bundle = ZipFile.OpenRead(Path.Combine(art, hash));
        using StreamReader text = new(bundle.Entries[0].Open());
        return text.ReadToEnd();
    }

    private sealed record ListedArt(string Name, string Hash);
}
