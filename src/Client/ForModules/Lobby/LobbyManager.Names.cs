using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyManager
{
    /// <param name="names">What a module's own manager tells of.</param>
    protected LobbyManager(params string[] names)
    {
        Data = EventNames.Of(this);
        foreach (string name in names) Data.AddData(name);
    }

    /// <summary>Its events by name.</summary>
    public ADataListener Data { get; }
}
