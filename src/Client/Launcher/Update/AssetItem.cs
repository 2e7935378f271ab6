using System.Security.Cryptography;

namespace Valley.Client;

/// <summary>A file by its logical name and by the hash under which it lies.</summary>
public sealed record AssetItem
{
    /// <summary>Bytes of the digest after which the content build names its files.</summary>
    private const int DigestLength = 16;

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

    private bool IsDigest => Hash.Length == 2 * DigestLength && Hash.All(char.IsAsciiHexDigitLower);

    /// <summary>Whether these bytes can be the file: a name that is a digest tells, any other has to be believed.</summary>
    public bool Fits(byte[] bytes) => !IsDigest || Digest(bytes) == Hash;

    public bool IsAt(string path) => File.Exists(path) && Fits(File.ReadAllBytes(path));

    /// <summary>Whether the file lies there and is surely whole.</summary>
    public bool IsWhole(string path) => IsDigest && IsAt(path);

    private static string Digest(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, DigestLength));
}
