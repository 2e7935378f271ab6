using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Covers the screen and lets presses through: to one chosen button, or to whichever lies under the pointer.</summary>
public sealed class EventPermeate : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit
{
    private readonly List<PointerHit> _hits = [];

    /// <summary>The only one that can be pressed; none: all of them.</summary>
    public Node? TriggerGameObject { get; set; }

    /// <summary>Without a chosen button: presses beside it reach nothing, but count. None: there is no hole.</summary>
    public Area? Hole { get; set; }

    /// <summary>Somebody has pressed what he may press.</summary>
    public Action? OnClick { get; set; }

    public void OnPointerDown(PointerEvent pointer) => Pass<IPointerDown>(pointer, static (button, press) => button.OnPointerDown(press));

    public void OnPointerExit(PointerEvent pointer) => Pass<IPointerExit>(pointer, static (button, press) => button.OnPointerExit(press));

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Pass<IPointerUp>(pointer, static (button, press) => button.OnPointerUp(press))) OnClick?.Invoke();
    }

    /// <returns>False for a press beside the chosen button.</returns>
    private bool Pass<T>(PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (TriggerGameObject is null && IsBesideHole(pointer)) return true;
        HitTest.All(pointer.Position, _hits);
        Node? under = _hits.Select(hit => hit.Node).FirstOrDefault(node => TriggerGameObject is null ? node.Get<IButton>() is not null : node == TriggerGameObject);
        Pointers.Send(under, pointer, call);
        return under is not null || TriggerGameObject is null;
    }

    private bool IsBesideHole(PointerEvent pointer) =>
        Hole is { } hole && Rect.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 point) && !hole.Contains(point);
}
