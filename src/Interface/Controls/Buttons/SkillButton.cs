using Valley.Engine;

namespace Valley.Interface;

/// <summary>A button of the battle: what matters is the moment in which it is let go, wherever the finger is by then.</summary>
[Needs(typeof(Image))]
public sealed class SkillButton : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit
{
    public bool interactable { get; set; } = true;

    /// <summary>Letting go counts only while the finger has stayed on the button.</summary>
    public bool IsInRange { get; set; }

    public IComponentOnClick onDownClick { get; } = new();
    public IComponentOnClick onUpClick { get; } = new();

    public bool bIsPress { get; private set; }
    public bool bInRange { get; private set; }

    /// <summary>The touch that holds it, or has held it last.</summary>
    public int Touch { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!interactable || bIsPress) return;
        bIsPress = bInRange = true;
        Touch = pointer.PointerId;
        onDownClick.Invoke();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!bIsPress) return;
        bIsPress = false;
        if (bInRange || !IsInRange) onUpClick.Invoke();
    }

    public void OnPointerExit(PointerEvent pointer) => bInRange = false;
}
