namespace Valley.Foundation;

/// <summary>Where code, tables or art are looked for.</summary>
public enum AssetLoadPath
{
    Editor = 0,
    Persistent = 1,
    StreamingAsset = 2,
}
