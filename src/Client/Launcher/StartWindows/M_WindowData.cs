namespace Valley.Client;

/// <summary>Named values for a window of the start.</summary>
public sealed class M_WindowData
{
    public Dictionary<string, object?> DataMap { get; } = [];

    public static M_WindowData Create() => new();

    public void AddData(string name, object? value) => DataMap[name] = value;

    public void AddEvnet(string name) => DataMap[name] = null;

    public void MergeData(M_WindowData? other)
    {
        foreach ((string name, object? value) in other?.DataMap ?? []) DataMap[name] = value;
    }
}
