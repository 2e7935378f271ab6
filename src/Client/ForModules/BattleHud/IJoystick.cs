using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A stick that is dragged by its knob, and goes on reporting while the finger rests.</summary>
public sealed class IJoystick : InterfaceBehaviour, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>After so many frames without a movement the finger counts as resting.</summary>
    private const int RestingFrames = 3;

    private float _radius;
    private bool _isDragging;
    private Vector2 _handlePos;
    private int _frameCount;

    /// <summary>Where it can be touched.</summary>
    public Rect? area { get; set; }

    /// <summary>The knob.</summary>
    public Rect? handle { get; set; }

    public Listeners OnBeiginDragEvent { get; } = new();
    public Listeners<Vector2> OnDragEvent { get; } = new();
    public Listeners OnEndDragEvent { get; } = new();

    public void OnBeginDrag(PointerEvent pointer)
    {
        _isDragging = true;
        OnBeiginDragEvent.Invoke();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (handle is null) return;
        Vector2 place = handle.AnchoredPosition + pointer.Delta;
        float length = place.Length();
        handle.AnchoredPosition = _handlePos = length > _radius ? place * (_radius / length) : place;
        _frameCount = 0;
        OnDragEvent.Invoke(_handlePos);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _isDragging = false;
        handle?.AnchoredPosition = Vector2.Zero;
        OnEndDragEvent.Invoke();
    }

    protected override void OnCreated()
    {
        if (area is not null && handle is not null) _radius = (area.Width - handle.Width) * 0.5f;
    }

    protected override void OnUpdate()
    {
        if (_isDragging && ++_frameCount >= RestingFrames) OnDragEvent.Invoke(_handlePos);
    }
}
