using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>What a job found and made.</summary>
public sealed class PackOutput(string folder)
{
    private static readonly DateTimeOffset _sameTime = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly List<Fault> _faults = [];

    internal IReadOnlyList<Fault> Faults => _faults;

    internal PackedJob Packed { get; } = new();

    public bool HasFaults => _faults.Count > 0;

    public void Fault(Fault fault) => _faults.Add(fault);

    /// <summary>A file that the game opens itself.</summary>
    public void File(string path, byte[] bytes)
    {
        FileHelper.WriteAllBytes(Path.Combine(folder, path), bytes);
        Packed.Files.Add(path);
    }

    /// <summary>Something that the game loads by resource path; it gets a bundle of its own.</summary>
    /// <param name="name">The resource path with its extension: "UI/Window_Mail.prefab".</param>
    /// <param name="needs">Assets that have to be loaded before this one; if one is made by no job, its fault is reported.</param>
    public void Asset(string name, byte[] bytes, AssetTypeEnum type = AssetTypeEnum.Others, params PackedNeed[] needs)
    {
        Packed.Assets.Add(new PackedAsset
        {
            Name = BResources.ResourcePath + name,
            Hash = Bundle((name, bytes)),
            Type = type,
            Needs = [.. needs.Select(need => need with { Name = BResources.ResourcePath + need.Name })],
        });
    }

    /// <summary>
    /// Sprites that share one bundle. Each is loaded by its own path, but the game tells those of one bundle apart by the
    /// last part of it.
    /// </summary>
    public void Atlas(string name, IReadOnlyList<byte[]> pictures, IReadOnlyList<AtlasSprite> sprites)
    {
        foreach (string twice in sprites.CountBy(sprite => Path.GetFileName(sprite.Name)).Where(count => count.Value > 1).Select(count => count.Key))
            Fault(new Fault(name, 1, 1, $"two sprites are called \"{twice}\""));
        string lines = string.Join('\n', sprites.Select(sprite => sprite.Line));
        // The list comes last: that is how the game finds it.
        string hash = Bundle([.. pictures.Select((png, i) => ($"{name}/{i}.png", png)), ($"{name}.atlas", Encoding.UTF8.GetBytes(lines))]);
        Packed.Assets.Add(new PackedAsset { Name = $"{BResources.ResourcePath}{name}.atlas", Hash = hash, Type = AssetTypeEnum.SpriteAtlas });
        foreach (AtlasSprite sprite in sprites)
            Packed.Assets.Add(new PackedAsset
            {
                Name = $"{BResources.ResourcePath}{sprite.Name}.png",
                Hash = HashOf(sprite.Name),
                Package = hash,
                Type = AssetTypeEnum.Texture,
            });
    }

    /// <returns>The hash that names the file.</returns>
    private string Bundle(params ReadOnlySpan<(string Name, byte[] Bytes)> assets)
    {
        MemoryStream packed = new();
        using (ZipArchive archive = new(packed, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach ((string name, byte[] bytes) in assets)
            {
                ZipArchiveEntry entry = archive.CreateEntry((BResources.ResourcePath + name).ToLowerInvariant(), CompressionLevel.Optimal);
                // The same bytes must always give the same bundle, because its name is their hash.
                entry.LastWriteTime = _sameTime;
                using Stream content = entry.Open();
                content.Write(bytes);
            }
        }
        string hash = HashOf(packed.ToArray());
        File($"{ArtList.Folder}/{hash}", packed.ToArray());
        return hash;
    }

    /// <summary>For an asset that lies in the bundle of another one; the game needs a hash for each.</summary>
    internal static string HashOf(string name) => HashOf(Encoding.UTF8.GetBytes(name));

    private static string HashOf(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));
}
