using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>An order to the team that waits to be shown.</summary>
public sealed class CommunicationBroadcastData : IPoolable
{
    public HeroEntity? HeroEntity { get; set; }

    public InputType UInputType { get; set; }

    public void Reset() => (HeroEntity, UInputType) = (null, InputType.None);
}
