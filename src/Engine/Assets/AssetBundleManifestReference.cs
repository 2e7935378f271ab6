using System.Collections;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Reads the manifest in the background of the first frames and tells when it is there.</summary>
public sealed class AssetBundleManifestReference
{
    public AssetBundleManifestReference(string path, ManifestConfig? known = null) => IEnumeratorTool.StartRoutine(IE_LoadConfig(path, known));

    private AssetBundleManifestReference(ManifestConfig? manifest) => Manifest = manifest;

    /// <summary>Nothing until it has been read.</summary>
    public ManifestConfig? Manifest { get; private set; }

    /// <summary>Called once.</summary>
    public Action? OnLoaded { get; set; }

    /// <summary>Called once instead, with what is wrong, when start-up can't go on.</summary>
    public Action<string>? OnFailed { get; set; }

    internal static AssetBundleManifestReference ReadNow(string path) => new(Read(path));

    private IEnumerator IE_LoadConfig(string path, ManifestConfig? known)
    {
        BDebug.Log("IE_LoadConfig ==> ", LogType.UI);
        Manifest = known ?? Read(path);
        if (Manifest is null)
        {
            OnFailed?.Invoke(path);
            yield break;
        }
        BDebug.Log("manifest加载成功!", LogType.UI);
        Action? loaded = OnLoaded;
        OnLoaded = null;
        loaded?.Invoke();
    }

    private static ManifestConfig? Read(string path)
    {
        try
        {
            string text = File.ReadAllText(path);
            if (EncodeTools.GetJsonEncryptState(text) == EnumEncryptionModeType.Release) text = EncodeTools.Decrypt(text);
            return new ManifestConfig(text);
        }
        catch (Exception fault)
        {
            Log.Error($"manifest加载失败!   ->{path}", fault);
            return null;
        }
    }
}
