namespace Valley.Foundation;

/// <summary>How far a text has been read.</summary>
public sealed class ScanObj(string json)
{
    public string json { get; } = json;

    public int seed { get; set; }

    internal bool IsAtEnd => seed >= json.Length;

    internal char Current => json[seed];
}
