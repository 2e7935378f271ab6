/*
 * Builds a temporary folder of zipped bundles and a manifest, in the layout the loader reads. Add,
 * Pack and AddAtlas write bundle files at once but gather the manifest entries in _items, which
 * Open writes out, so entries must be added before Open. Dispose unloads what was opened and
 * deletes the folder.
 */
using System.IO.Compression;
using System.Text;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Engine;

/// <summary>An art folder made for one test.</summary>
internal sealed class BundleFixture : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("bundles").FullName;
    private readonly List<ManifestItem> _items = [];

    public string Art => Path.Combine(_root, QNUtils.GetPlatformPath(), "Art");

    /// <summary>
    /// Without a package the entry gets a zip of its own, named by its hash. With one it is listed
    /// in the manifest and text goes unused, since the package's zip must hold the content.
    /// </summary>
    public BundleFixture Add(string name, string hash, string text, string? package = null, int prefix = 0, params string[] depend)
    {
        _items.Add(new ManifestItem { Name = BResources.ResourcePath + name, Hash = hash, Package = package, Depend = [.. depend] });
        if (package is null) Pack(hash, prefix, (BResources.ResourcePath + name, Encoding.UTF8.GetBytes(text)));
        return this;
    }

    public void Pack(string hash, int prefix, params (string Name, byte[] Bytes)[] entries)
    {
        using MemoryStream packed = new();
        // The archive must be closed before packed is read, because a zip's directory is written
        // at its end when the archive is disposed.
        using (ZipArchive archive = new(packed, ZipArchiveMode.Create, leaveOpen: true))
            foreach ((string name, byte[] bytes) in entries)
            {
                using Stream entry = archive.CreateEntry(name.ToLowerInvariant()).Open();
                entry.Write(bytes);
            }
        Directory.CreateDirectory(Art);
        File.WriteAllBytes(Path.Combine(Art, hash), [.. new byte[prefix], .. packed.ToArray()]);
    }

    public void AddAtlas(string hash, params (string Name, string Hash)[] sprites)
    {
        string atlas = BResources.ResourcePath + "UI/Icons.atlas";
        _items.Add(new ManifestItem { Name = atlas, Hash = hash, Type = AssetTypeEnum.SpriteAtlas });
        // The second sprite, shield, gets a line that begins with shield.png, 1, 2, 1, and its
        // picture is packed as 1.png, 2 pixels wide and 1 high.
        string lines = string.Join('\n', sprites.Select((sprite, i) =>
            $"{sprite.Name[(sprite.Name.LastIndexOf('/') + 1)..]}.png\t{i}\t{i + 1}\t1\t0\t0\t0\t0\t0\t0\t0\t0\t1"));
        Pack(hash, 0, [.. sprites.Select((_, i) => (Path.ChangeExtension(atlas, null) + $"/{i}.png", PngFile.Write(i + 1, 1, new byte[(i + 1) * 4]))), (atlas, Encoding.UTF8.GetBytes(lines))]);
        foreach ((string name, string own) in sprites) Add(name + ".png", own, "", package: hash);
    }

    /// <summary>Writes the manifest and opens it as the game does at its start.</summary>
    public AssetBundleMgr Open(bool enciphered = false)
    {
        string manifest = Json.Write(_items);
        Directory.CreateDirectory(Art);
        File.WriteAllText(Path.Combine(Art, "Config.json"), enciphered ? EncodeTools.Encrypt(manifest) : manifest);
        // Init reports back during the frames that follow, so the runner is set up first and two
        // frames are run before the result is checked.
        new Node("QNFrame").Add<RoutineRunner>();
        bool isLoaded = false;
        BResources.Init(_root, () => isLoaded = true);
        GameLoop.Run(0.02f);
        GameLoop.Run(0.02f);
        Assert.True(isLoaded);
        return (AssetBundleMgr)BResources.Loader!;
    }

    public void Dispose()
    {
        // Files still held open cannot be deleted on Windows, so unloading comes before the
        // deletion. The loader is null if the test did not open the folder.
        BResources.Loader?.UnloadAllAsset();
        BResources.Loader = null;
        Directory.Delete(_root, recursive: true);
    }
}
