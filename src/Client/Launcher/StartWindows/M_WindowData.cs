namespace Valley.Client;

/// <summary>Named values for a window of the start.</summary>
public sealed partial class M_WindowData
{
    public Dictionary<string, object?> DataMap { get; } = [];

    public void MergeData(M_WindowData? other)
    {
        foreach ((string name, object? value) in other?.DataMap ?? []) DataMap[name] = value;
    }
}
