using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Words about the capture point or a building that wait for their turn.</summary>
internal sealed class MachineBroadcastData : IPoolable
{
    public Sprite? BroadcastSprite { get; set; }

    public MessageLook Look { get; set; }

    public void Reset() => BroadcastSprite = null;
}
