using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Turns an item while the pointer circles it, by the same angle for each movement.</summary>
public sealed class IRotateItem : InterfaceBehaviour, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Square pixels that count as a movement.</summary>
    private const float LeastMovement = 0.01f;

    private float _angle;

    public Node? RotateItem { get; set; }

    /// <summary>Degrees for each movement.</summary>
    public float RotateSpeed { get; set; } = 1;

    public IComponentOnRotate onRotate { get; } = new();

    /// <summary>Only there to take the drag.</summary>
    public void OnBeginDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer)
    {
        if (!RotateItem) return;
        Vector3 item = RotateItem.LocalPosition;
        if (_angle == 180) _angle = -180;
        RotateItem.LocalEuler = new Vector3(_angle, 90, 90);
        _angle += CalculationAngleByDelta(pointer.Delta, pointer.Position - Screen.Size / 2 - new Vector2(item.X, item.Y));
    }

    public void OnEndDrag(PointerEvent pointer) => onRotate.Invoke();

    public float CalculationAngleByDelta(Vector2 delta, Vector2 endPoint) =>
        delta.LengthSquared() < LeastMovement ? 0 : RotateSpeed * CalculationDirection01(delta, endPoint);

    /// <summary>
    /// 1 against the clock, -1 with it. The movement up or down and the one to the side each say a direction; when they
    /// disagree nothing turns.
    /// </summary>
    public static int CalculationDirection01(Vector2 delta, Vector2 endPoint) =>
        Math.Sign(Math.Sign(endPoint.X) * Math.Sign(delta.Y) - Math.Sign(endPoint.Y) * Math.Sign(delta.X));
}
