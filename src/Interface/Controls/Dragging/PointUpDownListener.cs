/*
 * Lets other code listen to a node's pointer events without a behaviour of its own. Get fetches or
 * adds the listener, callers put handlers into its fields, and each event is passed to its field
 * if that is set.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Hands on all that the pointer does to its node.</summary>
public sealed class PointUpDownListener : InterfaceBehaviour,
    IPointerUp, IPointerDown, IPointerClick, IDrag, IBeginDrag, IEndDrag, IPointerEnter
{
    /// <summary>
    /// Plain fields: += adds a handler, while = drops those already there.
    /// </summary>
    public Action<PointerEvent>? OnUp, OnDown, OnClick, OnDragHandler, OnBeginDragHandler, OnEndDragHandler, OnPointEnter;

    /// <summary>
    /// Callers asking for the same node share one listener and its handlers.
    /// </summary>
    public static PointUpDownListener Get(Node node) => node.GetOrAdd<PointUpDownListener>();

    public void OnPointerUp(PointerEvent pointer) => OnUp?.Invoke(pointer);

    public void OnPointerDown(PointerEvent pointer) => OnDown?.Invoke(pointer);

    public void OnPointerClick(PointerEvent pointer) => OnClick?.Invoke(pointer);

    public void OnDrag(PointerEvent pointer) => OnDragHandler?.Invoke(pointer);

    public void OnBeginDrag(PointerEvent pointer)
    {
        Log.Info("begin drag");
        OnBeginDragHandler?.Invoke(pointer);
    }

    public void OnEndDrag(PointerEvent pointer) => OnEndDragHandler?.Invoke(pointer);

    public void OnPointerEnter(PointerEvent pointer)
    {
        Log.Info("point enter");
        OnPointEnter?.Invoke(pointer);
    }
}
