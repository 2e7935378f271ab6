using System.IO.Compression;
using System.Security.Cryptography;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>What a job found and made.</summary>
public sealed class PackOutput(string folder)
{
    private static readonly DateTimeOffset sameTime = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly List<Fault> faults = [];

    internal IReadOnlyList<Fault> Faults => faults;

    internal PackedJob Packed { get; } = new();

    public bool HasFaults => faults.Count > 0;

    public void Fault(Fault fault) => faults.Add(fault);

    /// <summary>A file that the game opens itself.</summary>
    public void File(string path, byte[] bytes)
    {
        FileHelper.WriteAllBytes(Path.Combine(folder, path), bytes);
        Packed.Files.Add(path);
    }

    /// <summary>
    /// Something that the game loads by resource path; it gets a bundle of its own.
    /// </summary>
    /// <param name="name">The resource path with its extension: "UI/Window_Mail.prefab".</param>
    /// <param name="needs">Names of assets that have to be loaded before this one.</param>
    public void Asset(string name, byte[] bytes, ArtType type = ArtType.Others, params string[] needs)
    {
        string fullName = PackedAsset.Root + name;
        byte[] bundle = Bundle(fullName.ToLowerInvariant(), bytes);
        string hash = Convert.ToHexStringLower(SHA256.HashData(bundle).AsSpan(0, 16));
        File($"{ArtList.Folder}/{hash}", bundle);
        Packed.Assets.Add(new PackedAsset { Name = fullName, Hash = hash, Type = type, Needs = [.. needs.Select(other => PackedAsset.Root + other)] });
    }

    private static byte[] Bundle(string name, byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            ZipArchiveEntry entry = archive.CreateEntry(name, CompressionLevel.Optimal);
            // The same bytes must always give the same bundle, because its name is their hash.
            entry.LastWriteTime = sameTime;
            using Stream content = entry.Open();
            content.Write(bytes);
        }
        return packed.ToArray();
    }
}
