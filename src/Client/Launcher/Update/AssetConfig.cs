using System.Security.Cryptography;
using System.Text.Json;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The versions that a file server offers, or that this machine has, with every file of the art.</summary>
public sealed class AssetConfig
{
    public string Platfrom = "";
    public string APKVersion = "";
    public double Version = 0.1;
    public double CodeVersion = 0.1;
    public double LocalDBVersion = 0.1;
    public List<AssetItem> Assets = [];

    /// <summary>SHA-256 of the code module. Another module is not run.</summary>
    public string CodeDigest = "";

    /// <summary>SHA-256 of the table database; empty when the server doesn't tell it.</summary>
    public string LocalDBDigest = "";

    /// <summary>SHA-256 of the manifest; empty when the server doesn't tell it.</summary>
    public string ManifestDigest = "";

    /// <summary>Nothing when there is no such file, or when it is no version list.</summary>
    public static AssetConfig? At(string path) => VqTools.GetFileDataString(path) is { } text ? Read(text) : null;

    /// <summary>Nothing when the text is no version list.</summary>
    public static AssetConfig? Read(string text)
    {
        try
        {
            AssetConfig? list = Json.Read<AssetConfig>(EncodeTools.ToPlainJson(text));
            return list?.Assets?.Contains(null!) == false ? list : null;
        }
        catch (Exception fault) when (fault is FormatException or JsonException or CryptographicException)
        {
            BDebug.LogError(fault.Message, LogType.UI);
            return null;
        }
    }

    /// <summary>Whether a digest of the list is that of these bytes.</summary>
    public static bool IsDigest(string digest, byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes)).Equals(digest, StringComparison.OrdinalIgnoreCase);
}
