using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Moves its content under a viewport: by the pointer, on with its momentum, and back when it was pulled too far.
/// It moves in real time, once a frame, late.
/// </summary>
public partial class ScrollView : InterfaceBehaviour, IDragPressed, IBeginDrag, IDrag, IEndDrag, IWheel
{
    private static readonly List<ScrollView> _active = [];

    private Vector2 _grabbedAt, _contentAt, _before, _velocity;
    private (Vector2 At, Vector2 Size, Vector2 View)? _reported;
    private bool _isDragging;

    /// <summary>"Viewport/Content" unless another one is set.</summary>
    public Rect? Content { get; set; }

    /// <summary>"Viewport" unless another one is set; without one it is the whole rectangle.</summary>
    public Rect? Viewport { get; set; }

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content goes on moving when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Whether the content can be pulled over its edges; else it stops there.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Follows the content and moves it.</summary>
    public ScrollBar? HorizontalBar { get; set; }
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>The normalised position, in every frame in which the content has moved or a size has changed, by code too.</summary>
    public Listeners<Vector2> ValueChanged { get; } = new();

    public void StopMovement() => _velocity = Vector2.Zero;

    /// <summary>A press holds what is still moving.</summary>
    public virtual void OnDragPressed(PointerEvent pointer) => StopMovement();

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (Content is null || !View.TryScreenToLocal(pointer.Position, pointer.PressCamera, out _grabbedAt)) return;
        _contentAt = _before = Content.AnchoredPosition;
        _isDragging = true;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!_isDragging || !View.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 at)) return;
        MoveContent(_contentAt + at - _grabbedAt - Content!.AnchoredPosition);
        Vector2 over = FindOverrun();
        MoveContent(Elastic ? over - Yield(over) : over);
    }

    public virtual void OnEndDrag(PointerEvent pointer) => _isDragging = false;

    /// <summary>Down or to the right, never beyond an edge.</summary>
    public virtual void OnWheel(PointerEvent pointer)
    {
        if (!Exists(Content) || _isDragging) return;
        StopMovement();
        float way = -pointer.Delta.Y * WheelStep;
        MoveContent(Vertical ? new Vector2(0, way) : new Vector2(-way, 0));
        MoveContent(FindOverrun());
    }

    protected internal override void OnCreated()
    {
        Viewport ??= Node.Find("Viewport")?.Rect;
        Content ??= Node.Find("Viewport/Content")?.Rect;
        HorizontalBar?.ValueChanged.AddListener(value => HorizontalPosition = value);
        VerticalBar?.ValueChanged.AddListener(value => VerticalPosition = value);
    }

    /// <summary>From now on a change is news, also one that comes before the next frame.</summary>
    protected void WatchContent() => _reported ??= (Content!.AnchoredPosition, Content.Size, View.Size);

    protected internal override void OnEnabled() => _active.Add(this);

    protected internal override void OnDisabled()
    {
        _active.Remove(this);
        _isDragging = false;
        StopMovement();
    }

    internal static void MoveAll()
    {
        for (int i = _active.Count - 1; i >= 0; i--)
            if (i < _active.Count) Lifecycle.Call(_active[i], static view => view.Advance(Clock.RealDelta));
    }

    private void Advance(float seconds)
    {
        if (!Exists(Content)) return;
        if (seconds > 0) MoveOn(seconds);
        WatchContent();
        (Vector2 AnchoredPosition, Vector2, Vector2) now = (Content.AnchoredPosition, Content.Size, View.Size);
        if (_reported == now) return;
        _reported = now;
        ShowBars();
        ValueChanged.Invoke(NormalizedPosition);
    }
}
