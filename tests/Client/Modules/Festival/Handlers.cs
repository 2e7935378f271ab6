using Valley.Client;
using Valley.Engine;
using Valley.Interface;

namespace Festival;

/// <summary>Callbacks as the game's own types name them.</summary>
public static class Handlers
{
    public static int Clicks { get; private set; }

    public static IComponentOnClick.OnClickDelegete Click() => () => Clicks++;

    public static IPointDrag.EventDelegate Drag() => pointer => Clicks += pointer.PointerId;

    /// <summary>No part of the game asks for such a one.</summary>
    public static Func<DateTime, TimeSpan, Node> Unknown() => (_, _) => new Node();
}
