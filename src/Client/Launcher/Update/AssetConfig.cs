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
}

/// <summary>A file by its logical name and by the hash under which it lies.</summary>
public sealed record AssetItem
{
    public string Hash = "";
    public string Name = "";

    /// <summary>Anything but a plain file name could lead out of the art folder.</summary>
    public bool IsSafe => Hash.Length > 0 && Hash is not ("." or "..") && Hash.AsSpan().IndexOfAny('/', '\\', ':') < 0;
}
