using Valley.Engine;

namespace Valley.Interface;

/// <summary>Tells that its picture is pressed, let go or dragged.</summary>
public sealed class IimageEvent : InterfaceBehaviour, IPointerDown, IPointerUp, IDrag
{
    public Action? onPointDown, onPointUp, onPointDrag;

    public void OnPointerDown(PointerEvent pointer) => onPointDown?.Invoke();

    public void OnPointerUp(PointerEvent pointer) => onPointUp?.Invoke();

    public void OnDrag(PointerEvent pointer) => onPointDrag?.Invoke();
}
