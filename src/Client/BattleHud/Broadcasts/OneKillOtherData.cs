using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A kill that waits for its banner.</summary>
public sealed class OneKillOtherData : IPoolable
{
    public BaseEntity? Killer { get; set; }

    public BaseEntity? Deader { get; set; }

    public EKillBroadcastType BroadcastType { get; set; }

    public void Reset() => Killer = Deader = null;
}
