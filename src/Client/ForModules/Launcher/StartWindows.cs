using Valley.Engine;

namespace Valley.Client;

public abstract partial class M_AWindow
{
    public void AsyncLoad(Action callback)
    {
        Load();
        callback();
    }
}

public static partial class M_UITools
{
    public static void AutoSetComValue(Node transform, object data) => UITools.AutoSetComValue(transform, data);
}

public sealed partial class M_WindowData
{
    public static M_WindowData Create() => new();

    public void AddData(string name, object? value) => DataMap[name] = value;

    public void AddEvnet(string name) => DataMap[name] = null;
}
