namespace Valley.Engine;

/// <summary>
/// One kind of asset: the extension that resource names of it carry, and how its bytes become an object.
/// Each kind registers itself where its class lives.
/// </summary>
public sealed record AssetKind(Type Type, string Extension, Func<AssetData, EngineObject?> Read)
{
    private static readonly Dictionary<Type, AssetKind> ByType = [];

    public static void Register<T>(string extension, Func<AssetData, T?> read) where T : EngineObject =>
        ByType[typeof(T)] = new AssetKind(typeof(T), extension, read);

    public static AssetKind? Of(Type type) => ByType.GetValueOrDefault(type);
}

/// <summary>The bytes of an asset and the bundle they lie in, for kinds that read neighbours.</summary>
public readonly record struct AssetData(string Name, byte[] Bytes, AssetBundle? Bundle);
