using System.IO.Compression;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// An open archive of assets. Objects are made when first asked for and kept until the bundle is unloaded.
/// </summary>
public sealed class AssetBundle : IDisposable
{
    /// <summary>No file of the game comes near it; a broken or hostile archive must not fill the memory.</summary>
    private const long LargestAsset = 256 << 20;

    /// <summary>Pictures are read again when they are first drawn: the file of a larger one is not kept until then.</summary>
    private const int LargestKept = 256 << 10;

    private readonly string _path;
    private readonly long _offset;
    private readonly Dictionary<(string Name, Type Type), EngineObject?> _objects = [];

    /// <summary>Pictures are also read beside the game.</summary>
    private readonly Lock _reading = new();
    private ZipArchive? _archive;

    private AssetBundle(string path, long offset, ZipArchive archive)
    {
        (_path, _offset, _archive) = (path, offset, archive);
        AssetNames = [.. archive.Entries.Select(entry => entry.FullName)];
    }

    /// <summary>In lower case, in the order in which they were packed.</summary>
    public IReadOnlyList<string> AssetNames { get; }

    public bool IsUnloaded { get; private set; }

    /// <summary>Nothing when there is no bundle at this offset of the file.</summary>
    public static AssetBundle? Open(string path, long offset = 0)
    {
        try
        {
            return ReadFile(path, offset) is { } archive ? new AssetBundle(path, offset, archive) : null;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public byte[]? ReadBytes(string name)
    {
        using Lock.Scope _ = _reading.EnterScope();
        if (IsUnloaded || (_archive ??= ReadFile(_path, _offset))?.GetEntry(name) is not { } entry) return null;
        if (entry.Length > LargestAsset)
        {
            Log.Error($"\"{name}\" would take {entry.Length} bytes");
            return null;
        }
        byte[] bytes = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }

    public EngineObject? Load(string name, Type type)
    {
        if (_objects.TryGetValue((name, type), out EngineObject? known)) return known;
        EngineObject? made = null;
        try
        {
            if (AssetKind.Of(type) is { } kind && ReadBytes(name) is { } bytes) made = kind.Read(new AssetData(name, bytes, this));
        }
        catch (Exception fault)
        {
            Log.Error($"\"{name}\" can't be read as {type.Name}", fault);
        }
        if (AssetNames.Count == 1 && (made is not (Texture or Sprite) || _archive?.Entries[0].CompressedLength > LargestKept)) GiveBack();
        return _objects[(name, type)] = made;
    }

    /// <summary>Ends the bundle and every object taken from it.</summary>
    public void Unload()
    {
        if (IsUnloaded) return;
        IsUnloaded = true;
        foreach (EngineObject? it in _objects.Values)
            if (it is not null) it.IsDestroyed = true;
        _objects.Clear();
        GiveBack();
    }

    public void Dispose() => Unload();

    /// <summary>Whoever uses an asset of this kind keeps it; the next one gets a new one.</summary>
    internal void Forget<T>() where T : EngineObject
    {
        foreach ((string Name, Type Type) key in _objects.Keys.Where(key => key.Type == typeof(T)).ToArray()) _objects.Remove(key);
    }

    /// <summary>Packages stay open: reading one again for each of its pictures would hold up the frame.</summary>
    internal void GiveBackFile()
    {
        if (AssetNames.Count == 1) GiveBack();
    }

    private void GiveBack()
    {
        using Lock.Scope _ = _reading.EnterScope();
        _archive?.Dispose();
        _archive = null;
    }

    private static ZipArchive? ReadFile(string path, long offset)
    {
        if (!File.Exists(path)) return null;
        byte[] bytes = File.ReadAllBytes(path);
        if (offset > bytes.Length || !StartsAsArchive(bytes.AsSpan((int)offset))) return null;
        return new ZipArchive(new MemoryStream(bytes, (int)offset, bytes.Length - (int)offset, writable: false));
    }

    private static bool StartsAsArchive(ReadOnlySpan<byte> bytes) => bytes.StartsWith("PK"u8);
}
