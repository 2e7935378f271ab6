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

    /// <summary>Nothing when the text is no version list.</summary>
    public static AssetConfig? Read(string text)
    {
        try
        {
            return Json.Read<AssetConfig>(EncodeTools.ToPlainJson(text));
        }
        catch (Exception fault) when (fault is FormatException or JsonException or CryptographicException)
        {
            BDebug.LogError(fault.Message, LogType.UI);
            return null;
        }
    }
}

/// <summary>A file by its logical name and by the hash under which it lies.</summary>
public sealed record AssetItem
{
    public string Hash = "";
    public string Name = "";

    /// <summary>What is no art keeps the ending by which others know it.</summary>
    public string FileName => Name switch
    {
        "Local" => Hash + ".db",
        "Hotfix/hotfix" => Hash + ".dll",
        _ => Hash,
    };

    /// <summary>Anything but a plain file name could lead out of the art folder.</summary>
    public bool IsSafe => Hash.Length > 0 && Hash is not ("." or "..") && Hash.AsSpan().IndexOfAny('/', '\\', ':') < 0;
}
