using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// A value between two ends that the pointer can set. One that is not interactable lets the pointer through to what
/// lies behind it: a progress bar in a list does not stop the list.
/// </summary>
public abstract class RangeControl : InterfaceBehaviour, IPointerDown, IDrag
{
    private float _value;

    public bool Interactable { get; set; } = true;

    public Axis Axis { get; set; }

    /// <summary>Each real change, also one made by code.</summary>
    public Listeners<float> ValueChanged { get; } = new();

    public float Value
    {
        get => Clamp(_value);
        set
        {
            // Before the control lives its ends may still be on their way.
            float next = WasCreated ? Clamp(value) : value;
            if (next == _value) return;
            _value = next;
            Show();
            if (WasCreated) ValueChanged.Invoke(next);
        }
    }

    /// <summary>What stands at the value; it may be missing or hidden. A scroll bar finds its own.</summary>
    public Rect? Handle
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected internal override void OnCreated()
    {
        _value = Clamp(_value);
        Show();
    }

    protected abstract float Clamp(float value);

    /// <summary>Moves the parts to where the value is.</summary>
    protected abstract void Show();

    /// <summary>The value at a share of the way.</summary>
    protected abstract float ValueAt(float share);

    /// <summary>The rectangle along which the pointer moves.</summary>
    protected virtual Rect Track => Rect;

    private void Follow(PointerEvent pointer)
    {
        if (!Interactable || !Track.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 local)) return;
        Vector2 share = (local - Track.LocalArea.Min) / Track.Size;
        Value = ValueAt(Math.Clamp(Axis == Axis.Horizontal ? share.X : share.Y, 0, 1));
    }

    /// <summary>Stretches a part from one share of its parent to another, along the axis.</summary>
    protected void Place(Rect? part, float from, float to)
    {
        if (part is null) return;
        part.AnchorMin = Axis == Axis.Horizontal ? new Vector2(from, 0) : new Vector2(0, from);
        part.AnchorMax = Axis == Axis.Horizontal ? new Vector2(to, 1) : new Vector2(1, to);
    }
}
