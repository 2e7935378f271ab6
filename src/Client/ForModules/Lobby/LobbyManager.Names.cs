/*
 * Builds each manager's table of names in the base constructor, so Data is there before the
 * derived constructor's body runs.
 */
using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyManager
{
    protected LobbyManager() => Data = EventNames.Of(this);

    /// <summary>Its events by name.</summary>
    public ADataListener Data { get; }
}
