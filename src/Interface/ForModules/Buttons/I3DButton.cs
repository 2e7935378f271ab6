using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Counts a press as a click when the pointer goes away again near the place where it came down.</summary>
public sealed class I3DButton : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    /// <summary>Pixels between press and leave.</summary>
    internal const float LongestClick = 15;

    private Vector2 _startPos;

    public bool interactable { get; set; } = true;

    public IComponentOn3dClick onClick { get; } = new();
    public IComponentOn3dClick onDownClick { get; } = new();
    public IComponentOn3dClick onExitClick { get; } = new();

    public bool lastIsdown { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!interactable) return;
        onDownClick.Invoke();
        _startPos = pointer.Position;
        lastIsdown = true;
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        // A pointer that was pressed elsewhere and only passes over the button is none of its business.
        if (!interactable || !lastIsdown) return;
        lastIsdown = false;
        if (Vector2.Distance(pointer.Position, _startPos) > LongestClick) return;
        if (!pointer.dragging) onClick.Invoke();
        onExitClick.Invoke();
    }

    /// <summary>Only there to take the event: nothing behind the button may get it.</summary>
    public void OnPointerUp(PointerEvent pointer) { }

    /// <inheritdoc cref="OnPointerUp"/>
    public void OnPointerClick(PointerEvent pointer) { }
}
