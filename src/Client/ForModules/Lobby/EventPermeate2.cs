/*
 * Sends down, up, click and exit on to the other nodes under the pointer. Each handler calls Pass
 * with the matching interface, and Pass collects the hits at the pointer's position into the
 * shared _hits and sends the event to their nodes.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Lies over others without being in their way: whatever the pointer does, all of them hear of it.</summary>
public sealed class EventPermeate2 : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerClick, IPointerExit
{
    private readonly List<PointerHit> _hits = [];

    public void OnPointerDown(PointerEvent pointer) => Pass<IPointerDown>(pointer, static (other, press) => other.OnPointerDown(press));

    public void OnPointerUp(PointerEvent pointer) => Pass<IPointerUp>(pointer, static (other, press) => other.OnPointerUp(press));

    public void OnPointerClick(PointerEvent pointer) => Pass<IPointerClick>(pointer, static (other, press) => other.OnPointerClick(press));

    public void OnPointerExit(PointerEvent pointer) => Pass<IPointerExit>(pointer, static (other, press) => other.OnPointerExit(press));

    private void Pass<T>(PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        HitTest.All(pointer.Position, _hits);
        // Its own node is left out, or the event would come back here without end. The nodes are
        // copied to an array before the first is told, since a handler may cause another Pass,
        // which uses _hits again.
        foreach (Node other in _hits.Select(hit => hit.Node).Where(node => node != Node).ToArray()) Pointers.Send(other, pointer, call);
    }
}
