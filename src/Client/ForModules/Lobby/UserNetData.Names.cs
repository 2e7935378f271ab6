/*
 * Builds the by-name access to the events once, when the object is made.
 */
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class UserNetData
{
    public UserNetData() => Data = EventNames.Of(this);

    /// <summary>Its events by name.</summary>
    public ADataListener Data { get; }
}
