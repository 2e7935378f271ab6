using System.Text.Json;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The manifest in memory: every asset by its full name and by its hash.</summary>
public sealed partial class ManifestConfig
{
    public ManifestConfig() { }

    public ManifestConfig(string content)
    {
        // Read by hand: the serializer would first compile itself for these types, and the first picture waits for this.
        using JsonDocument list = JsonDocument.Parse(content);
        foreach (JsonElement entry in list.RootElement.EnumerateArray())
        {
            ManifestItem item = Read(entry);
            // Both become file names below the art folder: a path in them could lead anywhere.
            if (IsFileName(item.Hash) && (string.IsNullOrEmpty(item.Package) || IsFileName(item.Package))) Store(item);
            else BDebug.LogError($"\"{item.Name}\": \"{item.Hash}\" or \"{item.Package}\" is no file name", LogType.UI);
        }
    }

    public Dictionary<string, ManifestItem> Manifest_NameKey { get; } = [];

    public Dictionary<string, ManifestItem> Manifest_HashKey { get; } = [];

    public ManifestItem? GetManifestItemByName(string? name) =>
        string.IsNullOrEmpty(name) ? null : Manifest_NameKey.GetValueOrDefault(name);

    public ManifestItem? GetManifestItemByHash(string? hash) =>
        string.IsNullOrEmpty(hash) ? null : Manifest_HashKey.GetValueOrDefault(hash);

    /// <summary>What has to be open for an asset, its own bundle last.</summary>
    public string[]? GetDirectDependenciesByName(string name) => WithDependencies(name, GetManifestItemByName(name));

    public override string ToString() => Json.Write(Manifest_NameKey.Values.ToList());

    private static ManifestItem Read(JsonElement entry)
    {
        return new ManifestItem
        {
            Name = TextOf("Name") ?? "",
            Hash = TextOf("Hash") ?? "",
            Package = TextOf("Package"),
            Type = entry.TryGetProperty("Type", out JsonElement type) ? (AssetTypeEnum)type.GetInt32() : default,
            Depend = entry.TryGetProperty("Depend", out JsonElement depend) && depend.ValueKind == JsonValueKind.Array
                ? [.. depend.EnumerateArray().Select(hash => hash.GetString() ?? "")]
                : [],
        };

        string? TextOf(string key) => entry.TryGetProperty(key, out JsonElement text) ? text.GetString() : null;
    }

    private static bool IsFileName(string name) =>
        name.Length > 0 && name is not ("." or "..") && name.AsSpan().IndexOfAny('/', '\\', ':') < 0;

    private static string[]? WithDependencies(string key, ManifestItem? item)
    {
        if (item is not null) return [.. item.Depend, item.Hash];
        BDebug.LogError($"【config】不存在资源:{key}", LogType.UI);
        return null;
    }

    private void Store(ManifestItem item)
    {
        Manifest_NameKey[item.Name] = item;
        Manifest_HashKey[item.Hash] = item;
    }
}
