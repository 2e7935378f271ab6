namespace Valley.Foundation;

public sealed partial class LocalSetting
{
    public LocalSetting() => SettingsRead.AddListener(() =>
    {
        Data.SetMap(AcountManagerData);
        Data.SetMap(DataObj);
    });

    /// <summary>Tells of every setting under the name of its field.</summary>
    public DataListener_Json Data { get; } = new();
}
