namespace Valley.Interface;

/// <summary>A named message to a window.</summary>
public sealed class WindowData
{
    public string Name { get; private init; } = "";

    public Dictionary<string, object?> DataMap { get; } = [];

    public static WindowData Create(string name) => new() { Name = name };

    public void AddData(string name, object? value) => DataMap[name] = value;

    /// <summary>Nothing for a name that was never added.</summary>
    public T? GetData<T>(string name) => DataMap.GetValueOrDefault(name) is { } value ? (T)value : default;
}
