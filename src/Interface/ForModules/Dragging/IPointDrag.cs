/*
 * Passes the drag and pointer-enter calls that reach its node on to delegates set from outside; a
 * call without a handler does nothing. Get adds the component where it is missing, so handlers can
 * be set on its result at once.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Hands on the drags of its node.</summary>
public sealed class IPointDrag : InterfaceBehaviour, IDrag, IBeginDrag, IEndDrag, IPointerEnter
{
    public delegate void EventDelegate(PointerEvent pointer);

    public EventDelegate? OnDragHandler, OnBeginDragHandler, OnEndDragHandler, OnPointEnter;

    public static IPointDrag Get(Node node) => node.GetOrAdd<IPointDrag>();

    public void OnDrag(PointerEvent pointer) => OnDragHandler?.Invoke(pointer);

    public void OnBeginDrag(PointerEvent pointer) => OnBeginDragHandler?.Invoke(pointer);

    public void OnEndDrag(PointerEvent pointer) => OnEndDragHandler?.Invoke(pointer);

    public void OnPointerEnter(PointerEvent pointer) => OnPointEnter?.Invoke(pointer);
}
