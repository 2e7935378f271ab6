using System.Text;

namespace Valley.Engine;

/// <summary>
/// One kind of asset: the extension that resource names of it carry, and how its bytes become an object.
/// </summary>
public sealed record AssetKind(Type Type, string Extension, Func<AssetData, EngineObject?> Read)
{
    private static readonly Dictionary<Type, AssetKind> _byType = [];

    static AssetKind()
    {
        Register(".prefab", ReadTemplate);
        Register(".png", ReadTexture);
        Register(".png", data => ReadTexture(data) is { } texture ? new Sprite(texture) { Name = data.Name } : null);
        Register(".atlas", SpriteAtlas.Read);
        Register(".model", data => ModelFile.ReadModel(new MemoryStream(data.Bytes)));
        Register(".land", data => ModelFile.ReadLand(new MemoryStream(data.Bytes)));
        Register(".ogg", data => AudioClip.FromOgg(data.Name, data.Bytes));
        Register(Film.Extension, data => Film.Read(data.Name, data.Bytes));
        Register(".txt", data => new TextAsset(Encoding.UTF8.GetString(data.Bytes)) { Name = data.Name });
    }

    public static AssetKind? Of(Type type) => _byType.GetValueOrDefault(type);

    /// <summary>For kinds that are at home in another room.</summary>
    public static void Register<T>(string extension, Func<AssetData, T?> read) where T : EngineObject =>
        _byType[typeof(T)] = new AssetKind(typeof(T), extension, read);

    private static Texture? ReadTexture(AssetData data)
    {
        (string name, AssetBundle? bundle) = (data.Name, data.Bundle);
        Texture? texture = PngFile.Open(data.Bytes, () => bundle?.ReadBytes(name));
        // The first window is read while the graphics card still opens: its pictures are unpacked in that time too.
        if (!BResources.IsReady) texture?.ReadAhead(data.Bytes);
        return texture;
    }

    private static Template? ReadTemplate(AssetData data)
    {
        List<TemplateFault> faults = [];
        Template? template = TemplateReader.Read(data.Name, data.Name, Encoding.UTF8.GetString(data.Bytes), faults);
        foreach (TemplateFault fault in faults) Foundation.Log.Warning(fault.ToString());
        return template;
    }
}

/// <summary>The bytes of an asset and the bundle they lie in, for kinds that read neighbours.</summary>
public readonly record struct AssetData(string Name, byte[] Bytes, AssetBundle? Bundle);
